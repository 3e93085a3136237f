import { useEffect, useRef, useState } from 'react';
import { mayReopenLive } from 'src/components/playback/mayReopenLive';
import { onForeground } from 'src/platform/appState/onForeground';
import type { VideoFailure } from 'src/platform/video';

/** Keeps the failure of a stream until the user tries again or returns to the app. */
export function useVideoFailure(uri: string | undefined, isLive: boolean) {
  const [failed, setFailed] = useState<{ uri?: string; failure: VideoFailure }>();
  const [attempt, setAttempt] = useState(0);
  const reopenedMs = useRef(0);
  const tryAgain = () => setFailed(undefined);
  useEffect(() => onForeground(() => setFailed(undefined)), []);
  return {
    failure: failed?.uri === uri ? failed?.failure : undefined,
    /** Pass this to the video. It opens its stream again when this number changes. */
    attempt,
    tryAgain,
    onError(failure: VideoFailure) {
      const now = Date.now();
      if (isLive && mayReopenLive(failure, reopenedMs.current, now)) {
        reopenedMs.current = now;
        setAttempt((attempts) => attempts + 1);
      } else {
        setFailed({ uri, failure });
      }
    },
  };
}
