import MaskedView from '@react-native-masked-view/masked-view';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import type { FadedEdgesProps } from './types';

/** The content is hidden where the mask is transparent. */
export const FadedEdges = ({ left, right, style, children }: FadedEdgesProps) => (
  <MaskedView
    // On Android, a mask that the GPU renders doesn't follow the content when it scrolls.
    androidRenderingMode="software"
    style={style}
    maskElement={
      <View style={[styles.mask, { paddingLeft: left.hidden, paddingRight: right.hidden }]}>
        <LinearGradient colors={['transparent', 'black']} {...leftToRight} style={{ width: left.fade }} />
        <View style={styles.solid} />
        <LinearGradient colors={['black', 'transparent']} {...leftToRight} style={{ width: right.fade }} />
      </View>
    }
  >
    {children}
  </MaskedView>
);

const leftToRight = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } };

const styles = StyleSheet.create({
  mask: { flex: 1, flexDirection: 'row' },
  solid: { flex: 1, backgroundColor: 'black' },
});
