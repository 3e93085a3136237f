import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DialogWindow } from 'src/components/dialogs/DialogWindow';
import { useHasAppeared } from 'src/components/dialogs/useHasAppeared';
import { WhileConnected } from 'src/components/dialogs/WhileConnected';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { hexColorToRGBA } from 'src/config/colors';
import { isAndroid } from 'src/platform/os';
import { useTranslate } from 'src/services/locale/useTranslate';
import { PinDialogBody } from './PinDialogBody';
import { PIN_ENTRY_SCREEN_TITLE } from './pinTexts';

interface PinModalProps {
  isVisible: boolean;
  /** Called when the back end has accepted the PIN. */
  onSubmit: () => void;
  /** Called when the dialog should close. The caller must hide it. */
  onClose: () => void;
}

/** Asks for the account's PIN before a protected change. */
export function PinModal({ isVisible, onSubmit, onClose }: PinModalProps) {
  const pageStyle = usePageStyleOfOwnScreen();
  const insets = useSafeAreaInsets();
  const [isWindowShown, setIsWindowShown] = useState(false);
  if (isWindowShown && !isVisible) setIsWindowShown(false);
  // Android opens the keyboard only in the window that has the focus. The dialog's new window gets the focus a moment
  // after it has appeared.
  const waitsForWindow = !useHasAppeared(isWindowShown) && isAndroid();
  return (
    <DialogWindow
      aria-label={useTranslate()(PIN_ENTRY_SCREEN_TITLE)}
      visible={isVisible}
      onRequestClose={onClose}
      onShow={() => setIsWindowShown(true)}
    >
      <View
        style={[
          styles.screen,
          { backgroundColor: hexColorToRGBA(pageStyle.backgroundColor, 0.7), paddingBottom: insets.bottom },
        ]}
      >
        <PinDialogBody pageStyle={pageStyle} waitsForWindow={waitsForWindow} onSubmit={onSubmit} onClose={onClose} />
      </View>
      <WhileConnected />
    </DialogWindow>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
