import { StyleSheet } from 'react-native';
import { BOTTOM_TAB_BAR_HEIGHT } from 'src/components/banner/tabBarStyles';
import { textSizeStyles } from 'src/components/text/textTokens';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';

/** Where the icon sits in its button. */
export const ICON_POSITION = { TOP: 'TOP', LEFT: 'LEFT', RIGHT: 'RIGHT', BOTTOM: 'BOTTOM' } as const;
export type IconPosition = keyof typeof ICON_POSITION;

/**
 * The icon's margin. At the top or bottom, it separates the icon from the button's edge. At the left or right, it
 * separates the icon from the text.
 */
export const iconGaps = StyleSheet.create({
  TOP: { marginTop: heightPercentageToDP(3) },
  BOTTOM: { marginBottom: heightPercentageToDP(3) },
  LEFT: { marginRight: widthPercentageToDP(8) },
  RIGHT: { marginLeft: widthPercentageToDP(3) },
});

/** The icons grow with the screen's width, but the bar doesn't. */
export const ICON_SIZE = Math.min(widthPercentageToDP(24), BOTTOM_TAB_BAR_HEIGHT - 8);

export const iconButtonStyles = StyleSheet.create({
  // Lets the tabs shrink in a narrow window, so that all of them stay visible.
  sticky: {
    flexGrow: 0,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    // Draws the focus outline inside the button, because the tab bar would cut it off outside.
    outlineOffset: -3,
  },
  free: { width: 'auto' },
  pressed: { opacity: 0.5 },
  box: {
    height: BOTTOM_TAB_BAR_HEIGHT,
    width: widthPercentageToDP(72, 192),
    maxWidth: '100%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  row: { flexDirection: 'row' },
  icon: { width: ICON_SIZE, height: ICON_SIZE, opacity: 0.7 },
  text: { ...textSizeStyles.caption1, flexShrink: 1, opacity: 0.7 },
  focused: { opacity: 1 },
});
