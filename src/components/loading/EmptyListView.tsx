import { StyleSheet, View } from 'react-native';
import { AnnouncedText } from 'src/components/text/AnnouncedText';
import { StyledText } from 'src/components/text/StyledText';
import { whiteTransparent } from 'src/config/colors';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';

export function EmptyListView({ titleKey = SHARED_TEXT_KEYS.EMPTY_CONTENT_PAGES_GLOBAL }: { titleKey?: string }) {
  return (
    <View style={styles.container}>
      <StyledText category="body1" center style={styles.text}>
        <AnnouncedText role="status" textKey={titleKey} />
      </StyledText>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { color: whiteTransparent(0.7), lineHeight: 24, marginHorizontal: widthPercentageToDP(35, 25) },
});
