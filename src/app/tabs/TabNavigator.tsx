import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useRoute } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { useSelector } from 'react-redux';
import { LoadFailure } from 'src/components/loading/LoadFailure';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import type { PageStyling } from 'src/config/types';
import { redirectTo } from 'src/services/navigation/navigation';
import { getCCIntentFromScreen } from 'src/services/navigation/pageIntents';
import { MODULE_MAIN_MENU_SPORT, SCREEN } from 'src/services/navigation/screens';
import {
  selectIfUpdatedConfigAvailable,
  selectLayoutConfig,
  selectMainMenuPagesConfig,
  selectPageConfigByIntent,
  selectSubPagesConfigs,
} from 'src/store/config/selectors';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';
import { selectIfUserIsGuest, selectLanguage } from 'src/store/user/selectors';
import { createGenericMenuItemStack } from '../stacks/createGenericMenuItemStack';
import { TabBar } from './TabBar';
import type { TabNavigation } from './Tabs';

const { Navigator, Screen } = createBottomTabNavigator<Record<string, object | undefined>>();

/** The client's main area: a tab with a stack of its own for each page of the main menu. */
export function TabNavigator() {
  const isGuest = useSelector(selectIfUserIsGuest);
  const updatedConfigAvailable = useSelector(selectIfUpdatedConfigAvailable);
  const currentLanguage = useSelector(selectLanguage);
  const forceHide = useSelector(selectIfPlayerModalVisible);
  const tabs = useTabs();

  const renderTabBar = useCallback(
    ({ state, navigation }: BottomTabBarProps) => (
      <TabBar
        state={state as never}
        navigation={navigation as unknown as TabNavigation}
        {...{ isGuest, updatedConfigAvailable, currentLanguage, forceHide }}
      />
    ),
    [isGuest, updatedConfigAvailable, currentLanguage, forceHide],
  );

  if (tabs.length === 0) return <NoTabs />;
  return (
    <Navigator
      tabBar={renderTabBar}
      screenOptions={{ headerShown: false, lazy: true, popToTopOnBlur: true, freezeOnBlur: false, animation: 'none' }}
    >
      {tabs.map((tab) => (
        <Screen key={tab.name} {...tab} />
      ))}
    </Navigator>
  );
}

/** Shown if the configuration has no page for this viewer. After a restart, it may have some. */
function NoTabs() {
  return <LoadFailure onRetry={() => redirectTo(SCREEN.SPLASH_ANIMATION_SCREEN)} fillsPage />;
}

/**
 * Memoized, because `createGenericMenuItemStack` returns a new component each time. React would mount it as a new tab,
 * without the screens that the user has opened.
 */
function useTabs() {
  const entries = useSelector(selectMainMenuPagesConfig);
  const subPagesConfigs = useSelector(selectSubPagesConfigs);
  const backgroundColor = useHeaderColor();
  return useMemo(() => {
    return entries.map(({ tab, config, name }) => ({
      name,
      // A newer configuration can put another page into a tab and keep the tab's name. With a new key, React Navigation
      // closes the old page and opens the new one.
      navigationKey: config.id,
      initialParams: tab,
      component: createGenericMenuItemStack({
        config,
        subPagesConfigs,
        backgroundColor,
        isSportsPage: tab.title === MODULE_MAIN_MENU_SPORT,
      }),
    }));
  }, [entries, subPagesConfigs, backgroundColor]);
}

function useHeaderColor(): string | undefined {
  const { name } = useRoute();
  const page = useSelector(useMemo(() => selectPageConfigByIntent(getCCIntentFromScreen(name).name), [name]));
  const layout = useSelector(selectLayoutConfig) as unknown as PageStyling | undefined;
  return (page?.pageStyle ?? layout ?? DEFAULT_PAGE_STYLING).backgroundColor;
}
