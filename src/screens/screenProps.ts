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

/** That of a screen which can open another of its kind above itself. */
export interface StackNavigation extends ScreenNavigation {
  push<Name extends string>(name: Name, ...params: OpeningParams<Name>): void;
  /** Changes what the screen opens with when it is built anew. */
  setParams(changes: object): void;
}

/** The props of the screen that stands under this route name. */
export interface ScreenProps<Name extends SCREEN> {
  navigation: ScreenNavigation;
  route: { params: ParamsOf<Name> };
}
