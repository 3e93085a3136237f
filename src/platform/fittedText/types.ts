import type { TextProps } from 'react-native';

export interface FittedTextProps extends Omit<TextProps, 'numberOfLines' | 'adjustsFontSizeToFit'> {
  /** The smallest share of its size that a text may shrink to. If it doesn't fit even then, it is cut off. */
  minimumFontScale: number;
}
