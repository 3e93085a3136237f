import { isIos } from '../os';
import { LayerModal } from './LayerModal';
import { NativeModal } from './NativeModal';

export type { FullScreenModalProps } from './types';

/**
 * Covers the whole screen, including the system bars. Several modals can be open at the same time; the newest is on
 * top.
 */
export const FullScreenModal = isIos() ? LayerModal : NativeModal;
