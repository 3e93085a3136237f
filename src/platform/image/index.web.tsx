import { type ImageProps, Image as LibraryImage } from 'expo-image';
import { type CSSProperties, type SyntheticEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GetImageSize } from './types';

export type { ImageProps, ImageStyle } from 'expo-image';

/**
 * In a browser, the library renders its component three times before the picture starts to load, which slows down a
 * page full of tiles. So the library is only used for pictures with a tint colour or a transition.
 */
export const Image = (props: ImageProps) =>
  props.tintColor || props.transition ? <LibraryImage {...props} /> : <PlainImage {...props} />;

function PlainImage({
  source,
  contentFit = 'cover',
  contentPosition = 'center',
  priority,
  onLoad,
  onLoadEnd,
  onError,
  accessibilityLabel,
  style,
  // Only phones use these three. They are listed here so that they aren't passed on to the `View`.
  placeholder,
  recyclingKey,
  cachePolicy,
  ...view
}: ImageProps) {
  const [failedUrl, setFailedUrl] = useState<string>();
  const url = urlOf(source);
  const isUrgent = priority === 'high';
  return (
    <View {...view} style={[styles.frame, style]}>
      {!!url && url !== failedUrl && (
        <img
          key={url}
          src={url}
          alt={accessibilityLabel ?? ''}
          // If the browser dragged the picture, the row or guide around it would get no more events from the mouse.
          draggable={false}
          loading={isUrgent ? 'eager' : 'lazy'}
          fetchPriority={isUrgent ? 'high' : 'auto'}
          onLoad={(event) => {
            onLoad?.(loadOf(event));
            onLoadEnd?.();
          }}
          onError={() => {
            setFailedUrl(url);
            onError?.({ error: `Failed to load image from url: ${url}` });
            onLoadEnd?.();
          }}
          style={{ ...filling, objectFit: contentFit, objectPosition: contentPosition as string }}
        />
      )}
    </View>
  );
}

export const getImageSize: GetImageSize = (url) =>
  new Promise((resolve, reject) => {
    const picture = document.createElement('img');
    picture.onload = () => resolve({ width: picture.naturalWidth, height: picture.naturalHeight });
    picture.onerror = reject;
    picture.src = url;
  });

function urlOf(source: ImageProps['source']): string | undefined {
  if (typeof source === 'string') return source;
  return (source as { uri?: string } | null | undefined)?.uri;
}

const loadOf = ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => ({
  cacheType: 'none' as const,
  source: {
    url: currentTarget.currentSrc,
    width: currentTarget.naturalWidth,
    height: currentTarget.naturalHeight,
    mediaType: null,
  },
});

const filling: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' };

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
