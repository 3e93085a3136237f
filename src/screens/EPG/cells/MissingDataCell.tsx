import { StyleSheet, View } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { COLOR } from 'src/config/colors';

/** Shown in place of a programme: says that there is no information, or that the programmes are loading. */
export const MissingDataCell = ({ textKey = 'EPG_NO_INFO' }: { textKey?: string }) => (
  <View style={styles.cell}>
    <LocalizedText textKey={textKey} numberOfLines={1} style={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  cell: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: 12,
    backgroundColor: COLOR.CYAN_BLUE,
  },
  text: { fontFamily: Fonts.main.regular, color: COLOR.WHITE },
});
