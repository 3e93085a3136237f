import { StyleSheet } from 'react-native';
import { COLOR } from 'src/config/colors';
import { Fonts } from './fonts';

export const ETextCategory = {
  title1: 'title1',
  title2: 'title2',
  title3: 'title3',
  body1: 'body1',
  body2: 'body2',
  caption1: 'caption1',
  caption2: 'caption2',
} as const;
export type ETextCategory = keyof typeof ETextCategory;

export const ETextColor = {
  high_contrast: 'high_contrast',
  low_contrast: 'low_contrast',
  primary: 'primary',
  secondary: 'secondary',
  error: 'error',
  success: 'success',
} as const;
export type ETextColor = keyof typeof ETextColor;

const { extrabold, regular } = Fonts.main;

/** These sizes are the same on every screen. Only the font size that the user has set in the system changes them. */
export const textSizeStyles = StyleSheet.create({
  title1: { fontSize: 32, fontFamily: extrabold },
  title2: { fontSize: 24, fontFamily: extrabold },
  title3: { fontSize: 20, fontFamily: extrabold },
  body1: { fontSize: 16, fontFamily: regular },
  body2: { fontSize: 14, fontFamily: regular },
  caption1: { fontSize: 12, fontFamily: regular },
  caption2: { fontSize: 10, fontFamily: regular },
});

export const textColorStyles = StyleSheet.create({
  high_contrast: { color: COLOR.highContrast },
  low_contrast: { color: COLOR.lowContrast },
  primary: { color: COLOR.primary },
  secondary: { color: COLOR.secondary },
  error: { color: COLOR.error },
  success: { color: COLOR.success },
});
