import * as SplashScreen from 'expo-splash-screen';
import type { HideBootSplash } from './types';

// The platform would hide it with the first view, which is still empty while the kept state is read.
SplashScreen.preventAutoHideAsync().catch(() => {});

export const hideBootSplash: HideBootSplash = () => SplashScreen.hide();
