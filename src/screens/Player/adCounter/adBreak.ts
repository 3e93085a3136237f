import type { VideoAdEvent } from 'src/platform/video/types';

export interface AdBreak {
  isAdBreakPlaying: boolean;
  numberOfAds: number;
  /** Counts from 1. Between breaks it is 0. */
  currentAd: number;
  /** The seconds until the end of the break. */
  adProgress?: number;
}

export const noAdBreak: AdBreak = { isAdBreakPlaying: false, numberOfAds: 0, currentAd: 0 };

/**
 * Returns the state of the ad break after an event of the video. At present, real streams only send a `marker` at the
 * beginning and at the end of a break. The events for single ads can only be simulated in a browser.
 */
export function adBreakReducer(adBreak: AdBreak, event: VideoAdEvent): AdBreak {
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
