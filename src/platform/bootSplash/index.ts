import * as SplashScreen from 'expo-splash-screen';
import type { HideBootSplash } from './types';

// Keeps the splash screen until `hideBootSplash` is called. By default, it disappears with the first view, which is
// still empty while the stored state is loaded.
SplashScreen.preventAutoHideAsync().catch(() => {});

export const hideBootSplash: HideBootSplash = () => SplashScreen.hide();
