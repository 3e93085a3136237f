import { setVisibilityAsync } from 'expo-navigation-bar';
import { StatusBar } from 'react-native';
import { isAndroid } from '../os';
import type { ScreenBars } from './types';

export type { BarMode } from './types';

/** The app always lays itself out below the bars, so that hiding them moves nothing. */
export const { setBarMode }: ScreenBars = {
  setBarMode(mode) {
    const isHidden = mode === 'FullSticky';
    // On iOS too: a lying iPhone drops its status bar by itself, an iPad doesn't.
    StatusBar.setHidden(isHidden);
    if (isAndroid()) setVisibilityAsync(isHidden ? 'hidden' : 'visible').catch(() => {});
  },
};
