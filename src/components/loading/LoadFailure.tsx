import { StyleSheet, View } from 'react-native';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';

/** Shown instead of a list that failed to load, with a button to try again. */
export function LoadFailure({ onRetry }: { onRetry: () => void }) {
  return (
    <View role="alert" style={styles.container}>
      <StyledText category="body2" color="low_contrast">
        <LocalizedText textKey={SHARED_TEXT_KEYS.ERR_GENERIC_HEADER} />
      </StyledText>
      <ActionButton title={SHARED_TEXT_KEYS.BUTTON_RETRY} onPress={onRetry} buttonStyle={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'flex-start', padding: 16, gap: 8 },
  button: { width: 'auto', marginTop: 0, paddingHorizontal: 24, alignSelf: 'flex-start' },
});
