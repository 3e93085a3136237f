import { StyleSheet } from 'react-native';
import { blackTransparent } from 'src/config/colors';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';

/** The space between a row's header and its tiles. */
export const RIBBON_TOP = 16;
/** Leaves room for the frame around a tile that has the keyboard focus. */
export const RIBBON_BOTTOM = 3;

export const ribbonStyles = StyleSheet.create({
  container: {
    paddingTop: RIBBON_TOP,
    paddingBottom: RIBBON_BOTTOM,
    paddingHorizontal: widthPercentageToDP(16, 32),
  },
  ribonItem: { backgroundColor: blackTransparent(0.01) },
  ribbonCollectionItem: { marginBottom: heightPercentageToDP(8) },
  collectionItem: { paddingBottom: 20 },
});
