import { useEffect, useRef } from 'react';
import { loadedInTime } from '../loadedInTime';
import { useLatestFunction } from '../react/useLatestFunction';
import type { ManifestReader } from './manifest/manifestReader';
import { toAddress } from './toAddress';
import type { VideoHandle, VideoViewProps } from './types';

/** The start of the client plays a video, too, and has no use for this code. */
const loadReader = () => loadedInTime(import('./manifest/manifestReader'));

/**
 * What a stream's manifest holds beside the picture: small pictures for seeking, and the markers of ads. `startsAt` says when
 * position 0 was on air, in seconds since 1970.
 */
export function useManifest({ source, antiFFW = false, onAd }: VideoViewProps, startsAt: () => number | undefined) {
  const reader = useRef<ManifestReader>(undefined);
  const isInBreak = useRef(false);

  async function open(): Promise<ManifestReader> {
    const { createManifestReader } = await loadReader();
    reader.current ??= createManifestReader(toAddress(source).uri);
    return reader.current;
  }

  const tellBreak = useLatestFunction((isNowInBreak: boolean) => {
    if (isNowInBreak === isInBreak.current) return;
    isInBreak.current = isNowInBreak;
    onAd?.({ type: 'marker', scteStart: isNowInBreak });
  });
  // Nothing else would end the break once the video is gone, and the viewer could not skip what comes next.
  useEffect(() => () => tellBreak(false), []);

  const preview = useLatestFunction<Parameters<VideoHandle['preview']>, void>((position, tell) => {
    const ask = (known: ManifestReader) => known.preview({ position, startsAt: startsAt() }, tell);
    if (reader.current) ask(reader.current);
    // Without its code there is no picture, as with a stream that has none.
    else open().then(ask, () => {});
  });
  return {
    preview,
    /** To be called with every progress. */
    followPosition(position: number) {
      if (antiFFW && !reader.current) open().catch(() => {});
      tellBreak(antiFFW && !!reader.current?.isInBreak({ position, startsAt: startsAt() }));
    },
  };
}
