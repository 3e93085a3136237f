import { type RefObject, useEffect } from 'react';
import { appState } from '../appState';
import { useStableCallback } from '../react/useStableCallback';
import type { VideoViewProps } from './types';

/** When a tab is shown again, the browser needs a moment until it continues a video that it has paused. */
const RETURN_MS = 500;

/**
 * Returns a function that reports if the browser has paused or continued the video by itself, for example because of a
 * key on the keyboard or on headphones. A video also pauses at its end.
 *
 * In a hidden tab, browsers pause some videos, and continue them when the tab is shown again. They don't if the client
 * has paused the video, too. So this waits for the viewer's return.
 */
export function useOwnChanges(
  video: RefObject<HTMLVideoElement | null>,
  isLoaded: boolean,
  { paused = false, onAudioInterruption, onResume }: VideoViewProps,
): () => void {
  const report = useStableCallback(() => {
    const element = video.current;
    if (!element || !isLoaded || appState.current() === 'background') return;
    if (element.paused === paused || element.ended) return;
    if (element.paused) onAudioInterruption?.();
    else onResume?.();
  });

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const unsubscribe = appState.subscribe(() => {
      clearTimeout(timer);
      timer = setTimeout(report, RETURN_MS);
    });
    return () => {
      unsubscribe();
      clearTimeout(timer);
    };
  }, []);

  return report;
}
