import { useEffect, useReducer, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Fonts } from 'src/components/text/fonts';
import { blackTransparent, COLOR } from 'src/config/colors';
import { getImageSize, Image } from 'src/platform/image';
import { isTablet } from 'src/platform/screen/scaling';
import { SharedValueText } from '../controls/SharedValueText';
import type { SeekPreview } from './createSeekPreview';

interface SeekThumbnailProps {
  preview: SeekPreview;
  thumbX: SharedValue<number>;
  trackWidth: SharedValue<number>;
  time?: SharedValue<string>;
}

const WIDTH = isTablet ? 240 : 160;

/**
 * The thumb must rest for this long before a sheet is loaded. A sheet is an image that contains many thumbnails.
 * During a fast drag, the sheets on the way aren't loaded, because the user wouldn't see them.
 */
const REST_MS = 100;

/** Decides which sheets are loaded: those at which the thumb has rested, and the next sheet after each of them. */
function useWantedSheets(sheet: string | undefined, nextSheet: string | undefined) {
  const [wanted, want] = useReducer((all: readonly string[], one: string) => [...all, one], []);
  useEffect(() => {
    if (!sheet) return undefined;
    const timer = setTimeout(() => want(sheet), REST_MS);
    return () => clearTimeout(timer);
  }, [sheet]);
  return {
    isWanted: !!sheet && wanted.includes(sheet),
    loadNext() {
      if (!nextSheet || wanted.includes(nextSheet)) return;
      want(nextSheet);
      getImageSize(nextSheet).catch(() => {});
    },
  };
}

/**
 * Shows a thumbnail of the video and the time above the slider's thumb during a drag. It has no background of its own:
 * until the sheet has loaded, only the time is visible.
 */
export function SeekThumbnail({ preview, thumbX, trackWidth, time }: SeekThumbnailProps) {
  const thumbnail = useSyncExternalStore(preview.subscribe, preview.getThumbnail);
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: Math.max(0, Math.min(thumbX.value - WIDTH / 2, trackWidth.value - WIDTH)) }],
  }));
  const { isWanted, loadNext } = useWantedSheets(thumbnail?.sheet, thumbnail?.nextSheet);
  if (!thumbnail) return null;
  const { sheet, columns, rows, column, row, aspectRatio } = thumbnail;
  const height = WIDTH / aspectRatio;
  return (
    <Animated.View testID="player_seek_preview" pointerEvents="none" style={[styles.picture, { height }, place]}>
      {isWanted && (
        <Image
          // Each sheet gets a view of its own. A shared view would show the previous sheet until the next one has
          // loaded.
          key={sheet}
          source={sheet}
          contentFit="fill"
          priority="high"
          cachePolicy="memory-disk"
          onLoad={loadNext}
          onError={() => preview.handleFailedSheet(sheet)}
          style={{
            position: 'absolute',
            left: -column * WIDTH,
            top: -row * height,
            width: columns * WIDTH,
            height: rows * height,
          }}
        />
      )}
      <SharedValueText text={time} style={styles.time} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  picture: {
    position: 'absolute',
    left: 0,
    bottom: '100%',
    width: WIDTH,
    justifyContent: 'flex-end',
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: 4,
  },
  time: {
    marginBottom: 4,
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: blackTransparent(0.6),
    color: COLOR.WHITE,
    fontFamily: Fonts.main.bold,
    fontSize: 14,
    fontVariant: ['tabular-nums'],
  },
});
