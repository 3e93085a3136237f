import { useState } from 'react';
import { type StyleProp, StyleSheet } from 'react-native';
import { tavorinLogoWhite } from 'src/components/images/Images';
import { whiteTransparent } from 'src/config/colors';
import { Image, type ImageStyle } from 'src/platform/image';
import type { TileResizeMode } from './resizeMode';

interface OptimisedTileImageProps {
  source?: string;
  style?: StyleProp<ImageStyle>;
  resizeMode?: TileResizeMode;
  onError?: () => void;
  onLoadEnd?: () => void;
}

/**
 * The picture of tiles in long rows, without a fade or placeholder picture. After a picture has failed, this component
 * shows the logo, even if it gets another `source`. So where a tile is reused for other items, pass the address as the
 * `key`, too.
 */
export function OptimisedTileImage({
  source,
  style,
  resizeMode = 'contain',
  onError,
  onLoadEnd,
}: OptimisedTileImageProps) {
  const [isLoading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  const hasPicture = !!source && !hasFailed;
  return (
    <>
      {isLoading && <Image source={tavorinLogoWhite} contentFit="contain" style={[style, styles.loading]} />}
      <Image
        source={hasPicture ? source : tavorinLogoWhite}
        contentFit={hasPicture ? resizeMode : 'contain'}
        onLoadEnd={() => {
          onLoadEnd?.();
          setLoading(false);
        }}
        onError={() => {
          setFailed(true);
          setLoading(false);
          onError?.();
        }}
        style={style}
      />
    </>
  );
}

const styles = StyleSheet.create({ loading: { backgroundColor: whiteTransparent(0.05) } });
