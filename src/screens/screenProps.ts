/** The part of the navigation that screens use. Loosely typed, since any screen may open any other. */
export interface ScreenNavigation {
  navigate(name: string, params?: object): void;
  goBack(): void;
  canGoBack(): boolean;
  reset(state: { index: number; routes: { name: string; params?: object }[] }): void;
}

export interface ScreenProps<Params = undefined> {
  navigation: ScreenNavigation;
  route: { params: Params };
}
