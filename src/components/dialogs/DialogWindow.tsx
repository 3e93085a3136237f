import { Modal, type ModalProps, View } from 'react-native';
import { commonStyles } from 'src/components/theme/commonStyles';
import { useHasAppeared } from './useHasAppeared';

/** What opens over a page. It takes no press, and no way back either, before it stands. */
export function DialogWindow({ children, onRequestClose, ...modal }: ModalProps) {
  const hasAppeared = useHasAppeared(modal.visible);
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={(event) => hasAppeared && onRequestClose?.(event)}
      {...modal}
    >
      <View pointerEvents={hasAppeared ? 'auto' : 'none'} style={commonStyles.flex}>
        {children}
      </View>
    </Modal>
  );
}
