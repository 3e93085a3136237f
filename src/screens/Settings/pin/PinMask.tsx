import { StyleSheet, View } from 'react-native';
import { whiteTransparent } from 'src/config/colors';
import { getPinMaskArray } from './getPinMaskArray';

/** A box for each digit, which is filled once the digit has been entered. The digits themselves are never shown. */
export const PinMask = ({ text }: { text: string }) => (
  <View aria-hidden style={styles.row}>
    {getPinMaskArray(text).map((digit, position) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: boxes are identified by their position
      <View key={position} style={styles.box}>
        <View style={[styles.marker, digit !== '' && styles.filled]} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  box: {
    width: 52,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: whiteTransparent(0.1),
  },
  marker: { width: 20, height: 20, borderRadius: 10, borderWidth: 1.5, borderColor: whiteTransparent(1) },
  filled: { backgroundColor: whiteTransparent(1) },
});
