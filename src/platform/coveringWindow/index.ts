import { isIos } from '../os';
import { LayerWindow } from './LayerWindow';
import { ModalWindow } from './ModalWindow';

export type { CoveringWindowProps } from './types';

/** Covers the whole screen, system bars included. Any number may stand open; the newest lies on top. */
export const CoveringWindow = isIos() ? LayerWindow : ModalWindow;
