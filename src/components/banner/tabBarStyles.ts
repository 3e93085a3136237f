import { StyleSheet } from 'react-native';
import { whiteTransparent } from 'src/config/colors';

/** The height of the tab bar. On phones the action banner lies directly above it. */
export const BOTTOM_TAB_BAR_HEIGHT = 48;

export const tabBarStyles = StyleSheet.create({
  container: {
    height: BOTTOM_TAB_BAR_HEIGHT,
    borderTopWidth: 1,
    borderTopColor: whiteTransparent(0.1),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
  tabletContainer: { justifyContent: 'space-around' },
});
