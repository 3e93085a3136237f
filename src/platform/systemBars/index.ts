import { setVisibilityAsync } from 'expo-navigation-bar';
import { StatusBar } from 'react-native';
import { isAndroid } from '../os';
import type { SystemBars } from './types';

export type { BarMode } from './types';

/** The app always extends behind the system bars, so hiding them doesn't change the layout. */
export const { setBarMode }: SystemBars = {
  setBarMode(mode) {
    const isHidden = mode === 'FullSticky';
    // iOS needs this, too: an iPhone hides its status bar by itself in landscape, but an iPad doesn't.
    StatusBar.setHidden(isHidden);
    if (isAndroid()) setVisibilityAsync(isHidden ? 'hidden' : 'visible').catch(() => {});
  },
};
