import type { RouteParams } from './screens';

interface NavigationObject {
  navigate(name: string, params?: RouteParams): void;
  push?(name: string, params?: RouteParams): void;
}

/**
 * Navigates only if the route or its params differ from those of the last call, so that two quick presses on a tile
 * open only one page. Nothing in the client navigates with it any more: screens use the functions of `navigation.ts`.
 */
export class NavigationService {
  private navigation: NavigationObject | undefined;
  currentRoute: { route: string; params?: RouteParams } | undefined;

  setNavigation(navigation: NavigationObject) {
    this.navigation = navigation;
  }

  getRouteNoEqual(route: string, params?: RouteParams): boolean {
    return this.currentRoute?.route !== route || !shallowEqual(this.currentRoute.params, params);
  }

  navigate(route: string, params?: RouteParams) {
    if (!this.getRouteNoEqual(route, params)) return;
    this.currentRoute = { route, params };
    this.navigation?.navigate(route, params);
  }

  push(route: string, params?: RouteParams) {
    if (!this.getRouteNoEqual(route, params)) return;
    this.currentRoute = { route, params };
    this.navigation?.push?.(route, params);
  }
}

export const navigationService = new NavigationService();

function shallowEqual(left: RouteParams = {}, right: RouteParams = {}): boolean {
  const keys = Object.keys(left);
  return keys.length === Object.keys(right).length && keys.every((key) => Object.is(left[key], right[key]));
}
