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

/** Builds the current screen afresh. */
export function reloadCurrentPage() {
  const route = getCurrentRoute();
  replaceCurrentScreen(route?.name, route?.params);
}

export const getCurrentRoute = () =>
  (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined) as
    | { key: string; name: string; params?: RouteParams }
    | undefined;

export const isPlayerScreen = () => getCurrentRoute()?.name === SCREEN.PLAYER;
