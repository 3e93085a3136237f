import { StyleSheet } from 'react-native';
import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';

/**
 * The layout of the profile forms. The title is at the top and the buttons are at the bottom, so that they don't move
 * when the fields between them change.
 */
export const formStyles = StyleSheet.create({
  column: {
    flexGrow: isTablet ? 0 : 1,
    width: '100%',
    minHeight: isTablet ? heightPercentageToDP(0, 400) : undefined,
    alignItems: 'center',
    paddingHorizontal: widthPercentageToDP(16, 44),
    paddingBottom: 24,
  },
  /** The avatar and the fields: below each other on phones, side by side on tablets. */
  fields: isTablet
    ? { flexDirection: 'row', alignItems: 'flex-start', gap: 32, marginVertical: 32 }
    : { alignItems: 'center', gap: 24, marginVertical: 24 },
  /** Stacked on phones, side by side on tablets. */
  buttons: { flexDirection: isTablet ? 'row' : 'column', justifyContent: 'center', gap: 12 },
  atEnd: { marginTop: 'auto' },
});
