import type { TextProps } from 'react-native';

export interface FittedTextProps extends Omit<TextProps, 'numberOfLines' | 'adjustsFontSizeToFit'> {
  /** The smallest share of its size that a text may shrink to. What doesn't fit even then is cut. */
  minimumFontScale: number;
}
