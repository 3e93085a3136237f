import { useRef } from 'react';
import type { OnVideoErrorData } from 'react-native-video';
import { isIos } from '../os';
import { engineFailure } from './engineFailure';
import type { VideoDrm, VideoViewProps } from './types';

/** Apple's Simulator says this of each stream that might need a licence, and then plays those that need none. */
const NO_LICENCES_ON_SIMULATOR = 1015;

/**
 * Lets the reason for a stream's failure stand. iOS loads a stream while its licence is asked for: it answers a refusal with
 * failures of its own that say less, and reports the load all the same, although nothing will play.
 */
export function useFailures({ drm, onError }: VideoViewProps) {
  const isRefused = useRef(false);
  const hasFailed = useRef(false);

  const notingRefusals: VideoDrm | undefined =
    drm?.type === 'fairplay'
      ? {
          ...drm,
          async getLicense(...request) {
            const licence = await drm.getLicense(...request);
            if (!licence) isRefused.current = true;
            return licence;
          },
        }
      : drm;

  return {
    drm: notingRefusals,
    /** Android's engine may get over a failure by itself. */
    isBeyondHelp: () => isIos() && (isRefused.current || hasFailed.current),
    onError(failure: OnVideoErrorData) {
      if (failure.error.code === NO_LICENCES_ON_SIMULATOR) return;
      hasFailed.current = true;
      if (!isRefused.current) onError?.(engineFailure(failure));
    },
  };
}
