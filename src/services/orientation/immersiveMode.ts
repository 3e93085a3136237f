import { setBarMode } from 'src/platform/screenBars';

/** Hides the system's bars. */
export const switchImmersiveModeOn = () => setBarMode('FullSticky');
export const switchImmersiveModeOff = () => setBarMode('Normal');
