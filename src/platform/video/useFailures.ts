import { useRef } from 'react';
import type { OnVideoErrorData } from 'react-native-video';
import { isIos } from '../os';
import { engineFailure } from './engineFailure';
import type { VideoDrm, VideoViewProps } from './types';

/**
 * Apple's Simulator reports this error for every stream that might need a licence, but then plays the streams that need
 * none.
 */
const NO_LICENSES_ON_SIMULATOR = 1015;

/**
 * Passes on the errors of a stream, except those that follow a refused licence on iOS: `getLicense` has already told
 * the user why the stream doesn't play.
 */
export function useFailures({ drm, onError }: VideoViewProps) {
  const isRefused = useRef(false);
  const hasFailed = useRef(false);

  const notingRefusals: VideoDrm | undefined =
    drm?.type === 'fairplay'
      ? {
          ...drm,
          async getLicense(...request) {
            const license = await drm.getLicense(...request);
            if (!license) isRefused.current = true;
            return license;
          },
        }
      : drm;

  return {
    drm: notingRefusals,
    /**
     * Whether the stream can't play any more. On Android this is always false, because Android's player may recover
     * from an error by itself.
     */
    isBeyondHelp: () => isIos() && (isRefused.current || hasFailed.current),
    onError(failure: OnVideoErrorData) {
      if (failure.error.code === NO_LICENSES_ON_SIMULATOR) return;
      hasFailed.current = true;
      if (!isRefused.current) onError?.(engineFailure(failure));
    },
  };
}
