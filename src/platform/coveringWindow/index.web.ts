export { ModalWindow as CoveringWindow } from './ModalWindow';
export type { CoveringWindowProps } from './types';
