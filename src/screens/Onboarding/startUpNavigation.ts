import type { ResettableNavigation } from 'src/store/user/actions';

/** Start-up screens replace each other, so that the back key never returns to one. */
export interface StartUpNavigation extends ResettableNavigation {
  replace(name: string, params?: object): void;
}

export interface StartUpScreenProps {
  navigation: StartUpNavigation;
}
