import { memo, useState } from 'react';
import { type ImageRequireSource, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { Image, type ImageProps } from 'src/platform/image';
import { checkResizeModeForPortrait, type TileResizeMode } from './resizeMode';

export interface NaturalSize {
  width: number;
  height: number;
}

interface AnimatedFastImageProps extends Omit<ImageProps, 'onLoad' | 'onError' | 'contentFit'> {
  blurredBackgroundImage?: ImageProps['source'];
  forceBlurredBackgroundImage?: boolean;
  placeHolder?: ImageRequireSource;
  resizeMode?: TileResizeMode;
  changeResizeModeIfNeeded?: boolean;
  /** Called when the picture becomes visible. */
  onHidePlaceholder: () => void;
  onLoad?: (size: NaturalSize) => void;
  onError?: () => void;
}

/**
 * A picture that fades in. A portrait picture waits for the blurred picture behind it, so that both appear together.
 */
export const AnimatedFastImage = memo(function AnimatedFastImage({
  blurredBackgroundImage,
  forceBlurredBackgroundImage = false,
  placeHolder,
  resizeMode = 'contain',
  changeResizeModeIfNeeded = false,
  onHidePlaceholder,
  onLoad,
  onError,
  ...image
}: AnimatedFastImageProps) {
  const [isVisible, setVisible] = useState(false);
  const [isPortrait, setPortrait] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const [heldMode, setHeldMode] = useState(resizeMode);

  const show = () => {
    onHidePlaceholder();
    setVisible(true);
  };
  const showLoaded = (size: NaturalSize) => {
    const hasPortraitFormat = size.width < size.height;
    setPortrait(hasPortraitFormat);
    onLoad?.(size);
    if (changeResizeModeIfNeeded) checkResizeModeForPortrait(size.width, size.height, setHeldMode);
    // A portrait picture waits for the blurred picture behind it, which calls `show`. If `hasFailed` is true, the
    // picture that has loaded is the replacement for a failed one. A replacement has no blurred picture, so it appears
    // at once.
    if (!blurredBackgroundImage || !hasPortraitFormat || hasFailed) show();
  };
  const hasBlurredBackground = blurredBackgroundImage && (isPortrait || forceBlurredBackgroundImage) && !hasFailed;

  return (
    <Animated.View style={[StyleSheet.absoluteFill, fading, { opacity: isVisible ? 1 : 0 }]}>
      {hasBlurredBackground && (
        <Image source={blurredBackgroundImage} contentFit="cover" onLoad={show} style={StyleSheet.absoluteFill} />
      )}
      <Image
        {...image}
        placeholder={placeHolder}
        contentFit={hasFailed ? 'contain' : heldMode}
        onLoad={({ source }) => showLoaded(source)}
        onError={() => {
          setFailed(true);
          onError?.();
        }}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
});

export const FADE_IN_MS = 500;
const fading = { transitionProperty: 'opacity', transitionDuration: FADE_IN_MS } as const;
