import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/core';
import type { OpeningParams } from './routeParams';
import { type RouteParams, SCREEN } from './screens';

/** Navigation for code outside screens. Nothing here does anything before the navigation container is ready. */
export const navigationRef = createNavigationContainerRef<Record<string, RouteParams | undefined>>();

/** The route shown before the latest navigation change. */
export const prevNameRef: { current: string | undefined } = { current: undefined };

/** The app state before the latest change of it. */
export const prevStateRef: { current: string | undefined } = { current: undefined };

/** Opens a route, going back to it when it is already open below the current one. */
export function navigateToScreen<Name extends string>(name: Name | undefined, ...[params]: OpeningParams<Name>) {
  if (name && navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true }));
}

/** Leaves nothing but the given route open. */
export function redirectTo<Name extends string>(name: Name | undefined, ...[params]: OpeningParams<Name>) {
  if (name && navigationRef.isReady()) navigationRef.resetRoot({ index: 0, routes: [{ name, params: params ?? {} }] });
}

export function replaceCurrentScreen<Name extends string>(name: Name | undefined, ...[params]: OpeningParams<Name>) {
  if (name && navigationRef.isReady()) navigationRef.dispatch(StackActions.replace(name, params));
}

/** Shows a screen of the tabs in place of the current one, which may lie above the tabs. Leads away from that in any case. */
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

/** Keeps the current screen alone: what lies below would load anew for a change after which it is replaced anyway. */
export function closeScreensBelow() {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const current = state?.routes.at(-1);
  if (state && current && state.routes.length > 1) {
    navigationRef.dispatch(CommonActions.reset({ ...state, index: 0, routes: [current] }));
  }
}

/** Builds the current screen afresh. */
export function reloadCurrentPage() {
  const route = getCurrentRoute();
  replaceCurrentScreen(route?.name, route?.params);
}

const findOpenScreen = (name: string) =>
  navigationRef.isReady() ? navigationRef.getRootState()?.routes.find((route) => route.name === name) : undefined;

/** Whether a full-screen route is open, on top or below others. */
export const isScreenOpen = (name: string) => !!findOpenScreen(name);

/** Adds to the params of an open full-screen route, without leading anywhere. */
export function handToScreen<Name extends string>(name: Name, ...[params]: OpeningParams<Name>) {
  const route = findOpenScreen(name);
  if (route) navigationRef.dispatch({ ...CommonActions.setParams({ ...params }), source: route.key });
}

export const getCurrentRoute = () =>
  (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined) as
    | { key: string; name: string; params?: RouteParams }
    | undefined;

/** Tells later whether the user has stayed on the screen now open. One built afresh after a lost connection counts. */
export function watchCurrentScreen(): () => boolean {
  const opened = getCurrentRoute();
  return () => {
    const current = getCurrentRoute();
    return current?.name === opened?.name && current?.params === opened?.params;
  };
}

/** Whether a tab shows its first page, and nothing is open on top of any tab: a reset to it would only load it again. */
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
