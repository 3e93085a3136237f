/*
 * Lays the offer of the next episode over the whole picture, or renders nothing while the offer is
 * hidden. `isAtTop` picks the fades behind the texts: a single one at the top edge, or one at the
 * bottom together with one from the right. No state is kept here: the time left comes in as a
 * prop, and closing or accepting goes back through the two callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { phoneBottomColors, rightGradient, rightLocations } from 'src/components/theme/fades';
import { GradientView } from 'src/platform/gradient';
import type { ContentMetadata } from 'src/services/content/types';
import { BingeWatchingView } from './BingeWatchingView';
import { AUTOPLAY_SECONDS } from './bingeRules';

/**
 * The top fade runs from `BOTTOM` to `TOP`, so its first colour lies at its lower edge.
 */
const TOP = { x: 0, y: 0 };
const BOTTOM = { x: 0, y: 1 };

interface BingeWatchingProps {
  /** The next episode. */
  data?: ContentMetadata;
  bodyColor?: string;
  /**
   * Counts to the end of the stream, not to the start of the next episode. `AUTOPLAY_SECONDS` is
   * subtracted for the countdown, so 7 seconds left are shown as 5.
   */
  timeLeftToEndStream: number;
  /** Despite its name, true hides the offer. */
  showBingeOverlay: boolean;
  /** True to leave the lower part of the picture free. Otherwise, the offer is at the bottom. */
  isAtTop: boolean;
  onCloseBingeWatching: () => void;
  onPressBingeWatchingNextAsset: () => void;
}

/** Offers the next episode during the last seconds of the current one. */
export function BingeWatching(props: BingeWatchingProps) {
  if (props.showBingeOverlay) return null;
  return (
    <View style={StyleSheet.absoluteFill}>
      {props.isAtTop ? (
        <GradientView colors={phoneBottomColors} start={BOTTOM} end={TOP} style={[styles.fade, styles.topFade]} />
      ) : (
        <>
          <GradientView colors={phoneBottomColors} style={[styles.fade, styles.bottomFade]} />
          <GradientView
            colors={rightGradient}
            locations={rightLocations}
            start={{ x: 1, y: 0 }}
            end={{ x: 0, y: 0 }}
            style={styles.rightFade}
          />
        </>
      )}
      <BingeWatchingView
        isAtTop={props.isAtTop}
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
  fade: { position: 'absolute', width: '150%', height: '90%', pointerEvents: 'none' },
  bottomFade: { bottom: 0 },
  topFade: { top: 0 },
  rightFade: { position: 'absolute', top: 0, right: 0, bottom: 0, width: '60%', pointerEvents: 'none' },
});
