import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { DialogWindow } from 'src/components/dialogs/DialogWindow';
import { commonStyles } from 'src/components/theme/commonStyles';
import type { FullScreenModalProps } from 'src/platform/fullScreenModal';

interface PlayerModalProps extends Pick<FullScreenModalProps, 'aria-label'> {
  isVisible: boolean;
  /** Called when the user presses the hardware back button. */
  onBack: () => void;
  onShow?: () => void;
  children: ReactNode;
}

/**
 * A modal over the whole screen: for an embedded player in full screen, the players' menus and the cast dialogs. A
 * modal is a separate window, and gestures only work there inside a `GestureHandlerRootView` of its own.
 */
export const PlayerModal = ({ isVisible, onBack, onShow, children, ...name }: PlayerModalProps) => (
  <DialogWindow {...name} visible={isVisible} navigationBarTranslucent onRequestClose={onBack} onShow={onShow}>
    <GestureHandlerRootView style={commonStyles.flex}>{children}</GestureHandlerRootView>
  </DialogWindow>
);
