import { View } from 'react-native';
import { commonStyles } from 'src/components/theme/commonStyles';
import { FullScreenModal, type FullScreenModalProps } from 'src/platform/fullScreenModal';
import { useHasAppeared } from './useHasAppeared';

interface DialogWindowProps extends FullScreenModalProps {
  /**
   * Identifies what the dialog is about. If this changes while the window is open, the window ignores presses for a
   * moment, as it does after opening.
   */
  subject?: string;
}

/**
 * The window for everything that opens over a page. It ignores presses and the back button until it has fully appeared.
 */
export function DialogWindow({ children, onRequestClose, subject, ...window }: DialogWindowProps) {
  const hasAppeared = useHasAppeared(window.visible, subject);
  return (
    <FullScreenModal {...window} onRequestClose={() => hasAppeared && onRequestClose?.()}>
      <View pointerEvents={hasAppeared ? 'auto' : 'none'} style={commonStyles.flex}>
        {children}
      </View>
    </FullScreenModal>
  );
}
