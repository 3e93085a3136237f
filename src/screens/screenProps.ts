import type { OpeningParams, ParamsOf } from 'src/services/navigation/routeParams';
import type { SCREEN } from 'src/services/navigation/screens';

/** The part of the navigation that screens use. */
export interface ScreenNavigation {
  navigate<Name extends string>(name: Name, ...params: OpeningParams<Name>): void;
  goBack(): void;
  canGoBack(): boolean;
  isFocused(): boolean;
  reset(state: { index: number; routes: { name: string; params?: object }[] }): void;
}

/** The navigation of a screen that can open the same kind of screen again, for example the details of another item. */
export interface StackNavigation extends ScreenNavigation {
  push<Name extends string>(name: Name, ...params: OpeningParams<Name>): void;
  /** Changes the params with which the screen starts when it is reloaded. */
  setParams(changes: object): void;
  /** The open screens of the same stack. The last one is on top. */
  getState(): { routes: readonly { params?: object }[] };
}

/** The props of the screen with this route name. */
export interface ScreenProps<Name extends SCREEN> {
  navigation: ScreenNavigation;
  route: { params: ParamsOf<Name> };
}
