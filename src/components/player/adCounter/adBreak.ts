import type { VideoAdEvent } from 'src/platform/video/types';

export interface AdBreak {
  isAdBreakPlaying: boolean;
  numberOfAds: number;
  /** Counts from 1. Between breaks it is 0. */
  currentAd: number;
  /** Seconds left. */
  adProgress?: number;
}

export const noAdBreak: AdBreak = { isAdBreakPlaying: false, numberOfAds: 0, currentAd: 0 };

/**
 * Returns the state of the ad break after an event of the video. Some streams don't report the single ads, but only a
 * `marker` at the beginning and at the end of a break.
 */
export function adBreakAfter(adBreak: AdBreak, event: VideoAdEvent): AdBreak {
  switch (event.type) {
    case 'breakStart':
      return { ...adBreak, isAdBreakPlaying: true, numberOfAds: event.count };
    case 'adStart':
      return event.ad.index === undefined ? adBreak : { ...adBreak, currentAd: event.ad.index + 1 };
    case 'adProgress':
      return { ...adBreak, adProgress: event.remainingTime };
    case 'marker':
      return { ...adBreak, isAdBreakPlaying: event.scteStart };
    case 'breakEnd':
      return noAdBreak;
    case 'adEnd':
      return adBreak;
  }
}
