import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DialogWindow } from 'src/components/dialogs/DialogWindow';
import { WhileConnected } from 'src/components/dialogs/WhileConnected';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { hexColorToRGBA } from 'src/config/colors';
import { PinDialogBody } from './PinDialogBody';

interface PinModalProps {
  isVisible: boolean;
  /** The back end has accepted the PIN. */
  onSubmit: () => void;
  /** The entry wants to close; the caller hides it. */
  onClose: () => void;
}

/** Asks for the account's PIN before a protected change. */
export function PinModal({ isVisible, onSubmit, onClose }: PinModalProps) {
  const pageStyle = usePageStyleOfOwnScreen();
  const insets = useSafeAreaInsets();
  return (
    <DialogWindow visible={isVisible} onRequestClose={onClose}>
      <View
        style={[
          styles.screen,
          { backgroundColor: hexColorToRGBA(pageStyle.backgroundColor, 0.7), paddingBottom: insets.bottom },
        ]}
      >
        <PinDialogBody pageStyle={pageStyle} onSubmit={onSubmit} onClose={onClose} />
      </View>
      <WhileConnected />
    </DialogWindow>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
