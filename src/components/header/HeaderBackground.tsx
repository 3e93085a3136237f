import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { commonStyles } from 'src/components/theme/commonStyles';

interface HeaderBackgroundProps {
  height: number;
  color?: ColorValue;
  children?: ReactNode;
}

/** A layer behind the header's buttons. Touches go through it to the page. */
export const HeaderBackground = ({ height, color, children }: HeaderBackgroundProps) => (
  <View style={[commonStyles.headerBackground, styles.untouchable, { height, backgroundColor: color }]}>
    {children}
  </View>
);

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
