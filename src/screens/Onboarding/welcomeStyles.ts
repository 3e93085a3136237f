import { StyleSheet } from 'react-native';
import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';

/**
 * The layout of the welcome screen. On phones the text is at the bottom of the picture, on tablets in a column beside
 * it.
 */
export const welcomeStyles = StyleSheet.create({
  logo: { width: widthPercentageToDP(170), height: heightPercentageToDP(60), marginBottom: isTablet ? 46 : 22 },
  title: { fontSize: widthPercentageToDP(28, 32), lineHeight: widthPercentageToDP(32, 40) },
  description: {
    fontSize: widthPercentageToDP(14, 16),
    lineHeight: widthPercentageToDP(20, 24),
    marginVertical: heightPercentageToDP(20),
  },
  textBlock: isTablet
    ? { width: widthPercentageToDP(0, 483), marginLeft: widthPercentageToDP(0, 44), flex: 1, justifyContent: 'center' }
    : { position: 'absolute', bottom: heightPercentageToDP(40), alignSelf: 'center', alignItems: 'center' },
  gradient: { position: 'absolute', bottom: 0, left: 0, right: 0, height: heightPercentageToDP(440) },
  tabletButtons: { flexDirection: 'row', justifyContent: 'flex-start', gap: 12 },
  tabletButton: { width: 'auto', paddingHorizontal: 16, backgroundColor: 'transparent' },
  tabletLoginButton: { borderWidth: 0 },
});
