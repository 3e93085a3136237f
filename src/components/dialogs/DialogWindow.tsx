import { View } from 'react-native';
import { commonStyles } from 'src/components/theme/commonStyles';
import { CoveringWindow, type CoveringWindowProps } from 'src/platform/coveringWindow';
import { useHasAppeared } from './useHasAppeared';

interface DialogWindowProps extends CoveringWindowProps {
  /** What the dialog is about. Another one counts as another dialog, in the window that stands already. */
  subject?: string;
}

/** What opens over a page. It takes no press, and no way back either, before it stands. */
export function DialogWindow({ children, onRequestClose, subject, ...window }: DialogWindowProps) {
  const hasAppeared = useHasAppeared(window.visible, subject);
  return (
    <CoveringWindow {...window} onRequestClose={() => hasAppeared && onRequestClose?.()}>
      <View pointerEvents={hasAppeared ? 'auto' : 'none'} style={commonStyles.flex}>
        {children}
      </View>
    </CoveringWindow>
  );
}
