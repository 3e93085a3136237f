import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationContainerRef,
  StackActions,
} from '@react-navigation/core';
import type { OpeningParams } from './routeParams';
import { type RouteParams, SCREEN } from './screens';

/** Navigation for code outside of screens. The functions below do nothing before the navigation container is ready. */
export const navigationRef = createNavigationContainerRef<Record<string, RouteParams | undefined>>();

/**
 * The `ref` of the navigation container. Android can start all views anew without ending JavaScript, for example when the
 * user has changed the text size, and removes the old views after the new ones have mounted. So an old container must
 * not clear the reference to the new one.
 */
export function connectNavigation(container: NavigationContainerRef<Record<string, RouteParams | undefined>> | null) {
  navigationRef.current = container;
  return () => {
    if (navigationRef.current === container) navigationRef.current = null;
  };
}

/** The route shown before the latest navigation change. */
export const prevNameRef: { current: string | undefined } = { current: undefined };

/** The app state before its latest change. */
export const prevStateRef: { current: string | undefined } = { current: undefined };

/** Opens a route, or goes back to it if it is already open below the current one. */
export function navigateToScreen<Name extends string>(name: Name | undefined, ...[params]: OpeningParams<Name>) {
  if (name && navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true }));
}

/** Closes the pages that the user has opened above a tab's first page. */
export function closePagesOfTab(name: string) {
  const tabs = findOpenScreen(SCREEN.ROOT)?.state;
  const pages = tabs?.routes.find((tab) => tab.name === name)?.state;
  if (pages?.index) navigationRef.dispatch({ ...StackActions.popToTop(), target: pages.key });
}

/** Closes all routes and opens the given one. */
export function redirectTo<Name extends string>(name: Name | undefined, ...[params]: OpeningParams<Name>) {
  if (name && navigationRef.isReady()) navigationRef.resetRoot({ index: 0, routes: [{ name, params: params ?? {} }] });
}

export function replaceCurrentScreen<Name extends string>(name: Name | undefined, ...[params]: OpeningParams<Name>) {
  if (name && navigationRef.isReady()) navigationRef.dispatch(StackActions.replace(name, params));
}

/**
 * Replaces the current screen with one that exists only inside the tabs. This also works if the current screen is above
 * the tabs. If the tabs are not open yet, the current screen is only closed.
 */
export function replaceWithTabScreen<Name extends string>(name: Name, ...[params]: OpeningParams<Name>) {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (!state) return;
  if (state.routes.at(-1)?.name === SCREEN.ROOT) {
    navigationRef.dispatch(StackActions.replace(name, params));
    return;
  }
  const tabs = state.routes.find((route) => route.name === SCREEN.ROOT)?.state;
  const tab = tabs?.routes[tabs.index ?? 0]?.name;
  if (tab) navigateToScreen<string>(SCREEN.ROOT, { screen: tab, params: { screen: name, params, initial: false } });
  else if (navigationRef.canGoBack()) navigationRef.goBack();
  else redirectTo(SCREEN.ROOT);
}

/**
 * Closes all screens below the current one. Call this before a change of the profile. Otherwise the screens below would
 * load everything again, although they are replaced afterwards.
 */
export function closeScreensBelow() {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const current = state?.routes.at(-1);
  if (state && current && state.routes.length > 1) {
    navigationRef.dispatch(CommonActions.reset({ ...state, index: 0, routes: [current] }));
  }
}

/** Replaces the current screen with a new instance of it. */
export function reloadCurrentPage() {
  const route = getCurrentRoute();
  replaceCurrentScreen(route?.name, route?.params);
}

const findOpenScreen = (name: string) =>
  navigationRef.isReady() ? navigationRef.getRootState()?.routes.find((route) => route.name === name) : undefined;

/** Whether a full-screen route is open, on top or below others. */
export const isScreenOpen = (name: string) => !!findOpenScreen(name);

/** Adds params to an open full-screen route without navigating. */
export function setScreenParams<Name extends string>(name: Name, ...[params]: OpeningParams<Name>) {
  const route = findOpenScreen(name);
  if (route) navigationRef.dispatch({ ...CommonActions.setParams({ ...params }), source: route.key });
}

export const getCurrentRoute = () =>
  (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined) as
    | { key: string; name: string; params?: RouteParams }
    | undefined;

/**
 * Returns a function that tells whether the current screen is still the one that was open when `watchCurrentScreen` was
 * called. A screen that has been reloaded after a lost connection counts as the same one.
 */
export function watchCurrentScreen(): () => boolean {
  const opened = getCurrentRoute();
  return () => {
    const current = getCurrentRoute();
    return current?.name === opened?.name && current?.params === opened?.params;
  };
}

/**
 * Whether a tab shows its first page and no other screen is open in or above the tabs. If so, a reset to this tab is
 * unnecessary: it would only load the same page again.
 */
export function isAtStartOfTab(tab: string): boolean {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (state?.routes.length !== 1 || state.routes[0]?.name !== SCREEN.ROOT) return false;
  const tabs = state.routes[0].state;
  return (
    !!tabs &&
    tabs.routes[tabs.index ?? 0]?.name === tab &&
    tabs.routes.every(({ state: pages }) => !pages || pages.routes.length === 1)
  );
}

export const isPlayerScreen = () => getCurrentRoute()?.name === SCREEN.PLAYER;
