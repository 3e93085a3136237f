import { setBarMode } from 'src/platform/screenBars';

/** Hides Android's system bars. */
export const switchImmersiveModeOn = () => setBarMode('FullSticky');
export const switchImmersiveModeOff = () => setBarMode('Normal');
