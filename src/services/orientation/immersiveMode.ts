import { setBarMode } from 'src/platform/systemBars';

/** Hides the status and navigation bars of the system. */
export const switchImmersiveModeOn = () => setBarMode('FullSticky');
export const switchImmersiveModeOff = () => setBarMode('Normal');
