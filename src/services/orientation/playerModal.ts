import { switchImmersiveModeOff, switchImmersiveModeOn } from './immersiveMode';
import { lockToDefaultOrientation, lockToLandscape } from './lockOrientation';

/** Call this before a player opens in full screen. */
export function onBeforeShowPlayerModal() {
  switchImmersiveModeOn();
  lockToLandscape();
}

export function onAfterHidePlayerModal() {
  switchImmersiveModeOff();
  lockToDefaultOrientation();
}
