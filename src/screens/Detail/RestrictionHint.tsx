/*
 * Draws an info icon beside one translated text in a tinted box; the caller chooses the reason
 * through the text key, and the page style colours the box and the icon.
 */
import { StyleSheet, View } from 'react-native';
import { InfoIcon } from 'src/components/player/playerIcons';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import type { PageStyling } from 'src/config/types';

/** Says why the user isn't allowed to watch an item. */
export const RestrictionHint = ({ textKey, pageStyle }: { textKey: string; pageStyle: PageStyling }) => (
  <View role="note" style={[styles.hint, { backgroundColor: pageStyle.foregroundColor }]}>
    <InfoIcon fill={pageStyle.bodyColor} />
    <StyledText category="body2" style={styles.text}>
      <LocalizedText textKey={textKey} />
    </StyledText>
  </View>
);

/**
 * The text takes the width that the icon leaves, so a long reason wraps inside the box.
 */
const styles = StyleSheet.create({
  hint: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 24, padding: 12, borderRadius: 4 },
  text: { flex: 1, lineHeight: 20, color: 'white' },
});
