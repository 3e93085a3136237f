import { Modal } from 'react-native';
import type { CoveringWindowProps } from './types';

export const ModalWindow = (props: CoveringWindowProps) => (
  <Modal transparent statusBarTranslucent animationType="fade" {...props} />
);
