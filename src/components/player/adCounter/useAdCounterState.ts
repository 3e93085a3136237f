import { useMemo, useState } from 'react';
import { isAndroid } from 'src/platform/os';
import { pictureInPicture } from 'src/platform/pictureInPicture';

interface AdBreakState {
  numberOfAds: number;
  /** From 1; 0 between breaks. */
  currentAd?: number;
  /** Seconds left. */
  adProgress?: number;
  isAdBreakPlaying: boolean;
}

const noAdBreak: AdBreakState = { numberOfAds: 0, isAdBreakPlaying: false };

/** Android's small window has no seek buttons during an ad. */
function tellSmallWindow(isAdPlaying: boolean) {
  if (isAndroid()) pictureInPicture.setIsAdPlaying(isAdPlaying);
}

/** Keeps the running ad break by what the video reports of it. */
export function useAdCounterState() {
  const [state, setState] = useState(noAdBreak);
  const handlers = useMemo(() => {
    const change = (changes: Partial<AdBreakState>) => setState((last) => ({ ...last, ...changes }));
    return {
      onAdBreakStart({ onYospaceAdBreakStart: numberOfAds }: { onYospaceAdBreakStart?: number }) {
        if (numberOfAds === undefined) return;
        change({ numberOfAds, isAdBreakPlaying: true });
        tellSmallWindow(true);
      },
      onAdStart({ index }: { index?: number }) {
        if (index !== undefined) change({ currentAd: index + 1 });
      },
      onAdProgress: ({ onYospaceAdProgress: adProgress }: { onYospaceAdProgress?: number }) => change({ adProgress }),
      onAdBreakEnd() {
        setState({ ...noAdBreak, currentAd: 0 });
        tellSmallWindow(false);
      },
      setIsAdBreakPlaying: (isAdBreakPlaying: boolean) => change({ isAdBreakPlaying }),
    };
  }, []);
  return { ...state, ...handlers };
}
