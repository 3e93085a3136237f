import { useEffect, useRef, useState } from 'react';
import { mayReopenLive } from 'src/components/playback/mayReopenLive';
import { onForeground } from 'src/platform/appState/onForeground';
import type { VideoFailure } from 'src/platform/video';

/** Keeps the video's failure until the user tries again or returns to the app. */
export function useVideoFailure(isLive: boolean) {
  const [failure, setFailure] = useState<VideoFailure>();
  const [attempt, setAttempt] = useState(0);
  const reopenedMs = useRef(0);
  const tryAgain = () => setFailure(undefined);
  useEffect(() => onForeground(() => setFailure(undefined)), []);
  return {
    failure,
    /** Pass this to the video. It opens its stream again when this number changes. */
    attempt,
    tryAgain,
    onError(error: VideoFailure) {
      const now = Date.now();
      if (isLive && mayReopenLive(error, reopenedMs.current, now)) {
        reopenedMs.current = now;
        setAttempt((attempts) => attempts + 1);
      } else {
        setFailure(error);
      }
    },
  };
}
