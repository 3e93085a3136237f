import { isIos } from '../os';
import { LayerWindow } from './LayerWindow';
import { ModalWindow } from './ModalWindow';

export type { CoveringWindowProps } from './types';

/**
 * Covers the whole screen, including the system bars. Several windows can be open at the same time; the newest is on
 * top.
 */
export const CoveringWindow = isIos() ? LayerWindow : ModalWindow;
