import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useNavigationState, useRoute } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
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
import { firstScreenKey } from '../stacks/firstScreen';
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

function useTabs() {
  const entries = useMenuEntries();
  const subPagesConfigs = useSelector(selectSubPagesConfigs);
  const backgroundColor = useHeaderColor();
  return useMemo(
    () =>
      entries.map(({ tab, config, name }) => ({
        name,
        // A newer configuration can put another page into a tab and keep the tab's name. With a new key, React
        // Navigation closes the old page and opens the new one.
        navigationKey: firstScreenKey(config),
        initialParams: tab,
        // Not `component`: React would mount a new component as a new tab. Each edit of a page would then close all that
        // is open in the tabs, even a film.
        children: createGenericMenuItemStack({
          config,
          subPagesConfigs,
          backgroundColor,
          isSportsPage: tab.title === MODULE_MAIN_MENU_SPORT,
        }),
      })),
    [entries, subPagesConfigs, backgroundColor],
  );
}

/**
 * The entries of the main menu. While something is open above a tab's first page, a newer menu only adds its new tabs.
 * If it also removed or moved the open tab, or gave it another page, the film that the viewer is watching would end. The
 * rest follows when the viewer is back on the first page.
 */
function useMenuEntries() {
  const entries = useSelector(selectMainMenuPagesConfig);
  const isInUse = useIsScreenOpenInTab();
  const [shown, setShown] = useState(entries);
  const added = entries.filter(({ name }) => !shown.some((entry) => entry.name === name));
  const next = !isInUse ? entries : added.length > 0 ? [...shown, ...added] : shown;
  if (next !== shown) setShown(next);
  return next;
}

/** Whether the viewer has opened something above the first page of the current tab. */
function useIsScreenOpenInTab(): boolean {
  const { key } = useRoute();
  return useNavigationState(({ routes }) => {
    const tabs = routes.find((route) => route.key === key)?.state;
    return !!tabs?.routes[tabs.index ?? 0]?.state?.index;
  });
}

function useHeaderColor(): string | undefined {
  const { name } = useRoute();
  const page = useSelector(useMemo(() => selectPageConfigByIntent(getCCIntentFromScreen(name).name), [name]));
  const layout = useSelector(selectLayoutConfig) as unknown as PageStyling | undefined;
  return (page?.pageStyle ?? layout ?? DEFAULT_PAGE_STYLING).backgroundColor;
}
