import { StyleSheet, View } from 'react-native';
import { phoneBottomColors, rightGradient, rightLocations } from 'src/components/theme/fades';
import { GradientView } from 'src/platform/gradient';
import type { ContentMetadata } from 'src/services/content/types';
import { BingeWatchingView } from './BingeWatchingView';
import { AUTOPLAY_SECONDS } from './bingeRules';

interface BingeWatchingProps {
  /** The next episode. */
  data?: ContentMetadata;
  bodyColor?: string;
  timeLeftToEndStream: number;
  /** Despite its name, true hides the offer. */
  showBingeOverlay: boolean;
  onCloseBingeWatching: () => void;
  onPressBingeWatchingNextAsset: () => void;
}

/** Offers the next episode during the last seconds of the current one. */
export function BingeWatching(props: BingeWatchingProps) {
  if (props.showBingeOverlay) return null;
  return (
    <View style={StyleSheet.absoluteFill}>
      <GradientView colors={phoneBottomColors} style={styles.bottomFade} />
      <GradientView
        colors={rightGradient}
        locations={rightLocations}
        start={{ x: 1, y: 0 }}
        end={{ x: 0, y: 0 }}
        style={styles.rightFade}
      />
      <BingeWatchingView
        item={props.data}
        bodyColor={props.bodyColor}
        timeLeft={props.timeLeftToEndStream - AUTOPLAY_SECONDS}
        onClose={props.onCloseBingeWatching}
        onPress={props.onPressBingeWatchingNextAsset}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bottomFade: { position: 'absolute', bottom: 0, width: '150%', height: '90%', pointerEvents: 'none' },
  rightFade: { position: 'absolute', top: 0, right: 0, bottom: 0, width: '60%', pointerEvents: 'none' },
});
