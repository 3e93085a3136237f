import { Modal, type ModalProps, View } from 'react-native';
import { commonStyles } from 'src/components/theme/commonStyles';
import { useHasAppeared } from './useHasAppeared';

interface DialogWindowProps extends ModalProps {
  /** What the dialog is about. Another one counts as another dialog, in the window that stands already. */
  subject?: string;
}

/** What opens over a page. It takes no press, and no way back either, before it stands. */
export function DialogWindow({ children, onRequestClose, subject, ...modal }: DialogWindowProps) {
  const hasAppeared = useHasAppeared(modal.visible, subject);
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
