import { memo, useCallback, useState } from 'react';
import { type ImageRequireSource, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { tavorinLogoWhite } from 'src/components/images/Images';
import type { ImageProps, ImageStyle } from 'src/platform/image';
import { AnimatedFastImage, type NaturalSize } from './AnimatedFastImage';
import { ImagePlaceholder } from './ImagePlaceholder';
import type { TileResizeMode } from './resizeMode';

interface BaseTileImageProps {
  /** The picture's address. Without one the product's logo is shown. */
  source?: string;
  /** Loaded if the first address fails. */
  backupSource?: string;
  prio?: ImageProps['priority'];
  style?: StyleProp<ViewStyle>;
  resizeMode?: TileResizeMode;
  /** Shown until the picture has loaded. */
  placeHolder?: ImageRequireSource;
  placeholderLogoStyle?: StyleProp<ImageStyle>;
  placeholderLogoContainerStyle?: StyleProp<ViewStyle>;
  /** Fills the box behind a picture in portrait format. */
  blurredBackgroundImage?: ImageProps['source'];
  /** Shows the blurred picture behind every picture, not only behind those in portrait format. */
  forceBlurredBackgroundImage?: boolean;
  /** Makes every picture fill the box, except those with the proportions of a poster. */
  changeResizeModeIfNeeded?: boolean;
  onLoad?: (size: NaturalSize) => void;
  onLoadEnd?: () => void;
  onError?: () => void;
}

/** A remote picture that fades in over its placeholder. */
export const BaseTileImage = memo(function BaseTileImage({
  source,
  backupSource,
  prio = 'normal',
  style,
  resizeMode = 'contain',
  placeHolder,
  placeholderLogoStyle,
  placeholderLogoContainerStyle,
  onError,
  ...image
}: BaseTileImageProps) {
  const [shown, setShown] = useState({ source, url: source, isPlaceholderHidden: false });
  if (shown.source !== source) setShown({ source, url: source, isPlaceholderHidden: false });
  const hidePlaceholder = useCallback(() => setShown((last) => ({ ...last, isPlaceholderHidden: true })), []);

  return (
    <View style={[styles.box, style]}>
      {placeHolder && (
        <ImagePlaceholder
          isHidden={shown.isPlaceholderHidden}
          placeHolder={placeHolder}
          logoStyle={placeholderLogoStyle}
          logoContainerStyle={placeholderLogoContainerStyle}
        />
      )}
      <AnimatedFastImage
        {...image}
        source={shown.url || tavorinLogoWhite}
        priority={prio}
        resizeMode={shown.url ? resizeMode : 'contain'}
        placeHolder={placeHolder}
        onHidePlaceholder={hidePlaceholder}
        onError={() => {
          if (backupSource) setShown((last) => ({ ...last, url: backupSource }));
          onError?.();
        }}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  // Without `pointerEvents: 'none'`, browsers would drag the picture when the user swipes over it.
  box: { overflow: 'hidden', pointerEvents: 'none' },
});
