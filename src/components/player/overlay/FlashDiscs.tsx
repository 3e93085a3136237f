import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { hexColorToRGBA } from 'src/config/colors';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import type { Side } from './overlayMachine';

const DIAMETER = widthPercentageToDP(1000, 1500);
const FROM_FAR_SIDE = widthPercentageToDP(380, 540);

/** Lights up the side of the picture where a double tap has skipped. */
export function FlashDiscs({ isLit, color }: { isLit: Record<Side, boolean>; color?: string }) {
  // `FROM_FAR_SIDE` is made for landscape. In portrait, it would move the disc out of the picture.
  const inset = Math.min(FROM_FAR_SIDE, useWindowDimensions().width * 0.6);
  const backgroundColor = hexColorToRGBA(color, 0.2);
  return (
    <View style={styles.layer}>
      {isLit.left && <View style={[styles.disc, { right: inset, backgroundColor }]} />}
      {isLit.right && <View style={[styles.disc, { left: inset, backgroundColor }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, overflow: 'hidden', justifyContent: 'center', pointerEvents: 'none' },
  disc: { position: 'absolute', width: DIAMETER, height: DIAMETER, borderRadius: DIAMETER / 2 },
});
