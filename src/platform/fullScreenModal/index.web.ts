export { NativeModal as FullScreenModal } from './NativeModal';
export type { FullScreenModalProps } from './types';
