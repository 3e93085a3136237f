import { StyleSheet } from 'react-native';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { widthPercentageToDP } from 'src/platform/screen/scaling';

interface FormButtonProps {
  /** A text key. */
  title: string;
  onPress: () => void;
  /** Highlights the button. For the action that most users want. */
  isPrimary?: boolean;
  testID: string;
}

export const FormButton = ({ title, onPress, isPrimary = false, testID }: FormButtonProps) => (
  <ActionButton
    title={title}
    onPress={onPress}
    primaryButton={isPrimary}
    buttonStyle={[styles.button, isPrimary && styles.filled]}
    testID={testID}
  />
);

const styles = StyleSheet.create({
  button: { width: widthPercentageToDP(328, 266), marginTop: 0 },
  filled: { borderWidth: 0 },
});
