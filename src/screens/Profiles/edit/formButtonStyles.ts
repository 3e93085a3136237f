import { StyleSheet } from 'react-native';
import { isTablet, widthPercentageToDP } from 'src/components/theme/scaling';

/** Two buttons at the end of a profile form: stacked on phones, side by side on tablets. */
export const formButtonStyles = StyleSheet.create({
  buttons: { flexDirection: isTablet ? 'row' : 'column', justifyContent: 'center', gap: 12, paddingBottom: 24 },
  button: { width: widthPercentageToDP(328, 266), marginTop: 0 },
  filled: { borderWidth: 0 },
});
