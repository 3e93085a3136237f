import { createStackNavigator } from '@react-navigation/stack';
import { useState } from 'react';
import type { AppPageConfig } from 'src/config/types';
import { PAGE_TYPES } from 'src/services/locale/localeConstants';
import { getModularPage, tabRoutes } from '../screens';
import { boundedCard } from './boundedCard';
import { firstScreenOf } from './firstScreen';
import { restoreFocusListeners } from './restoreFocusListeners';

interface MenuItemStackConfig {
  config: AppPageConfig;
  /** All pages of the configuration with the names of their routes: a tile may link to any of them. */
  subPagesConfigs?: readonly (AppPageConfig & { name: string })[];
  backgroundColor?: string;
  isSportsPage: boolean;
}

const Stack = createStackNavigator<Record<string, object | undefined>>();
const renderNothing = () => null;

/**
 * Returns the function that renders one tab: its page, and above it whatever the user opens from there. Call it instead
 * of mounting it as a component, because each call of `createGenericMenuItemStack` returns another one.
 */
export const createGenericMenuItemStack = (stackConfig: MenuItemStackConfig) =>
  stackConfig.config.type === PAGE_TYPES.MODULAR ? () => <MenuItemStack {...stackConfig} /> : renderNothing;

function MenuItemStack({ config, subPagesConfigs = [], backgroundColor, isSportsPage }: MenuItemStackConfig) {
  const firstScreen = { ...firstScreenOf(config, isSportsPage), options: undefined };
  const builtInScreens = [firstScreen, ...tabRoutes(isSportsPage)];
  const pageScreens = usePageNames(subPagesConfigs).map((name) => ({
    name,
    getComponent: getModularPage,
    initialParams: undefined,
    options: undefined,
  }));
  return (
    <Stack.Navigator
      screenListeners={restoreFocusListeners}
      screenOptions={{
        // Each screen renders its own header. On iOS, the default is one header above all screens.
        headerMode: 'screen',
        // A screen sets its header only after its first render. Before that, React Navigation would render its default
        // header.
        header: renderNothing,
        headerStyle: { backgroundColor },
        headerShadowVisible: false,
        headerTitle: renderNothing,
        headerLeft: renderNothing,
        headerRight: renderNothing,
        cardStyle: [boundedCard, { backgroundColor: 'transparent' }],
      }}
    >
      {[...builtInScreens, ...pageScreens].map((screen) => (
        <Stack.Screen key={screen.name} {...screen} />
      ))}
    </Stack.Navigator>
  );
}

/**
 * The route names of all pages, including earlier ones. If the operator renames or removes a page while somebody reads
 * it, it stays open.
 */
function usePageNames(pages: readonly { name: string }[]): readonly string[] {
  const [known, setKnown] = useState(() => pages.map(({ name }) => name));
  const added = pages.flatMap(({ name }) => (known.includes(name) ? [] : name));
  if (added.length === 0) return known;
  const names = [...known, ...added];
  setKnown(names);
  return names;
}
