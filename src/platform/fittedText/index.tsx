import { Text } from 'react-native';
import type { FittedTextProps } from './types';

/** One line that gets smaller where it has no room. */
export const FittedText = (text: FittedTextProps) => <Text {...text} numberOfLines={1} adjustsFontSizeToFit />;
