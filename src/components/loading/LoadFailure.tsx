import { StyleSheet, View } from 'react-native';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { useAnnouncement } from 'src/platform/accessibility';
import { useTranslate } from 'src/services/locale/useTranslate';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';

interface LoadFailureProps {
  onRetry: () => void;
  /** Set if there is nothing else on the page. The message is then centred. */
  fillsPage?: boolean;
}

/** Shown instead of a list that failed to load, with a button to try again. */
export function LoadFailure({ onRetry, fillsPage = false }: LoadFailureProps) {
  const announcement = useAnnouncement(useTranslate()(SHARED_TEXT_KEYS.ERR_GENERIC_HEADER));
  return (
    <View {...announcement} style={[styles.container, fillsPage && styles.page]}>
      <StyledText category="body2" color="low_contrast">
        <LocalizedText textKey={SHARED_TEXT_KEYS.ERR_GENERIC_HEADER} />
      </StyledText>
      <ActionButton title={SHARED_TEXT_KEYS.BUTTON_RETRY} onPress={onRetry} buttonStyle={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'flex-start', paddingVertical: 16, paddingHorizontal: PAGE_MARGIN, gap: 8 },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  button: { width: 'auto', marginTop: 0, paddingHorizontal: 24, alignSelf: 'auto' },
});
