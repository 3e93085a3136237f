import type { ResettableNavigation } from 'src/store/user/actions';

/** Start-up screens always give their place to the next one, so that nobody gets back to them. */
export interface StartUpNavigation extends ResettableNavigation {
  replace(name: string, params?: object): void;
}

export interface StartUpScreenProps {
  navigation: StartUpNavigation;
}
