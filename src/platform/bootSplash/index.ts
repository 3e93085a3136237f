import * as SplashScreen from 'expo-splash-screen';
import type { HideBootSplash } from './types';

// By default, the splash screen disappears with the first view. That view is still empty while the stored state is
// loaded.
SplashScreen.preventAutoHideAsync().catch(() => {});

export const hideBootSplash: HideBootSplash = () => SplashScreen.hide();
