import { useEffect, useRef } from 'react';
import { importWithTimeout } from '../importWithTimeout';
import { useStableCallback } from '../react/useStableCallback';
import type { ManifestReader } from './manifest/manifestReader';
import { toUriSource } from './toUriSource';
import type { VideoHandle, VideoViewProps } from './types';

/** This code is loaded separately, because the logo video at the start of the client doesn't need it. */
const loadReader = () => importWithTimeout(import('./manifest/manifestReader'));

/**
 * Provides the thumbnails and the ad markers of a stream's manifest. `startsAt` returns when position 0 was on air, in
 * seconds since 1970.
 */
export function useManifest({ source, antiFFW = false, onAd }: VideoViewProps, startsAt: () => number | undefined) {
  const reader = useRef<ManifestReader>(undefined);
  const isInBreak = useRef(false);

  async function open(): Promise<ManifestReader> {
    const { createManifestReader } = await loadReader();
    reader.current ??= createManifestReader(toUriSource(source).uri);
    return reader.current;
  }

  const notifyBreak = useStableCallback((isNowInBreak: boolean) => {
    if (isNowInBreak === isInBreak.current) return;
    isInBreak.current = isNowInBreak;
    onAd?.({ type: 'marker', scteStart: isNowInBreak });
  });
  // Ends the ad break when the video unmounts. Without this, the viewer could not skip in the next video either.
  useEffect(() => () => notifyBreak(false), []);

  const preview = useStableCallback<Parameters<VideoHandle['preview']>, void>((position, onThumbnail) => {
    const request = (known: ManifestReader) => known.preview({ position, startsAt: startsAt() }, onThumbnail);
    if (reader.current) request(reader.current);
    // If the code can't be loaded, there is no thumbnail, as for a stream without thumbnails.
    else open().then(request, () => {});
  });
  return {
    preview,
    /** Call this with every progress event. */
    onPositionChange(position: number) {
      if (antiFFW && !reader.current) open().catch(() => {});
      notifyBreak(antiFFW && !!reader.current?.isInBreak({ position, startsAt: startsAt() }));
    },
  };
}
