import { StyleSheet } from 'react-native';
import { COLOR, lightGrey } from 'src/config/colors';
import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';

const buttonWidth = widthPercentageToDP(328, 120);

export const dialogStyles = StyleSheet.create({
  container: { flex: 1, paddingHorizontal: widthPercentageToDP(16) },
  scroll: { flex: 1, alignSelf: 'stretch' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: heightPercentageToDP(24) },
  centered: { textAlign: 'center' },
  text: { maxWidth: widthPercentageToDP(328, 520), marginTop: heightPercentageToDP(12) },
  buttons: isTablet
    ? { flexDirection: 'row', justifyContent: 'center', gap: 16, marginTop: heightPercentageToDP(16) }
    : { alignItems: 'center', paddingBottom: heightPercentageToDP(16) },
  compactButtons: { flexDirection: 'row', justifyContent: 'center', gap: 16 },
  button: { width: 'auto', minWidth: buttonWidth, paddingHorizontal: 16, borderWidth: 0 },
  compactButton: { minWidth: widthPercentageToDP(150, 120) },
  borderedButton: { borderWidth: 2 },
  cornerErrorCode: {
    position: 'absolute',
    left: widthPercentageToDP(16),
    right: widthPercentageToDP(16),
    bottom: heightPercentageToDP(16),
    color: COLOR.highContrast,
  },
});

export const buttonBorder = lightGrey(0.7);
