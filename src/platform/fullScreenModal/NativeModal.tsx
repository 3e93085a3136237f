/*
 * Gives React Native's `Modal` its defaults, which the caller's props override.
 */
import { Modal } from 'react-native';
import type { FullScreenModalProps } from './types';

export const NativeModal = (props: FullScreenModalProps) => (
  <Modal transparent statusBarTranslucent animationType="fade" {...props} />
);
