import { StyleSheet } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { COLOR, whiteTransparent } from 'src/config/colors';
import { widthPercentageToDP } from 'src/platform/screen/scaling';

/** The full-screen list of age limits. */
export const parentalModalStyles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: widthPercentageToDP(16, 44),
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderBottomColor: whiteTransparent(0.1),
  },
  title: { fontFamily: Fonts.main.bold, fontSize: 20, color: COLOR.WHITE },
  list: { paddingHorizontal: widthPercentageToDP(16, 160), paddingVertical: 24, gap: 8 },
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: COLOR.CYAN_BLUE,
  },
  rowTexts: { flex: 1, gap: 2 },
  rowTitle: { fontFamily: Fonts.main.regular, fontSize: 16, color: COLOR.WHITE },
  rowDescription: { fontFamily: Fonts.main.regular, fontSize: 14, color: whiteTransparent(0.7) },
  tick: { marginLeft: 12 },
});
