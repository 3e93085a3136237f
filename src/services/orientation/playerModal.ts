import { switchImmersiveModeOff, switchImmersiveModeOn } from './immersiveMode';
import { lockToDefaultOrientation, lockToLandscape } from './lockOrientation';

/** A player is about to fill the screen. */
export function onBeforeShowPlayerModal() {
  switchImmersiveModeOn();
  lockToLandscape();
}

export function onAfterHidePlayerModal() {
  switchImmersiveModeOff();
  lockToDefaultOrientation();
}
