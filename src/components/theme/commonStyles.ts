import { StyleSheet } from 'react-native';
import { whiteTransparent } from 'src/config/colors';
import {
  getPercentageWidth,
  heightPercentageToDP,
  isTablet,
  screenHeight,
  widthPercentageToDP,
} from 'src/platform/screen/scaling';

const settingsContainer = {
  flex: 1,
  // On tablets this is a share of the page's width, because a browser's window may become narrower.
  paddingHorizontal: isTablet ? (`${getPercentageWidth(160)}%` as const) : widthPercentageToDP(16),
  paddingTop: heightPercentageToDP(40),
  borderTopWidth: 1,
  borderTopColor: whiteTransparent(0.1),
} as const;

const placeholderBanner = { width: widthPercentageToDP(216, 436), height: heightPercentageToDP(44, 88) };

export const commonStyles = StyleSheet.create({
  container: { flex: 1 },
  flex: { flex: 1 },
  flexGrow: { flexGrow: 1 },
  centerItems: { alignItems: 'center', justifyContent: 'center' },
  flexRow: { flexDirection: 'row', alignItems: 'center' },
  flexRowSpace: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  imageBackground: { position: 'absolute', top: 0, width: '100%', height: '100%' },
  settingsContainer,
  devSettingsContainer: { ...settingsContainer, paddingTop: heightPercentageToDP(16) },
  headerDefaultPaddingLeft: { paddingLeft: widthPercentageToDP(16, 32) },
  headerDefaultPaddingRight: { paddingRight: widthPercentageToDP(16, 36) },
  headerContainer: { justifyContent: 'center' },
  // On purpose, the width is scaled with the height of the screen, and the height with its width: the logos are made
  // for the size that results.
  placeholderLogoContainerStyleTablet: {
    position: 'absolute',
    top: 169,
    alignSelf: 'center',
    width: heightPercentageToDP(514),
    height: widthPercentageToDP(103),
  },
  placeholderLogoPortrait: { width: widthPercentageToDP(88, 97), height: heightPercentageToDP(18, 20) },
  placeholderLogoLandscape: { width: widthPercentageToDP(124, 136), height: heightPercentageToDP(25, 28) },
  placeholderBannerXL: placeholderBanner,
  placeholderBannerXXL: placeholderBanner,
  headerBackground: { position: 'absolute', top: 0, left: 0, right: 0, width: 'auto' },
  absolute: { position: 'absolute' },
  headerTopMargin: { paddingTop: screenHeight * (isTablet ? 0.7 : 0.2) },
  switch: { width: 52, height: 32 },
});
