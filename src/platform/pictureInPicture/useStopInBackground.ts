import { type RefObject, useEffect, useRef } from 'react';
import type { VideoRef } from 'react-native-video';
import { externalPlayback } from '../airPlay/externalPlayback';
import { appState } from '../appState';
import { onForeground } from '../appState/onForeground';
import { isIos } from '../os';
import { useStableCallback } from '../react/useStableCallback';
import type { VideoViewProps } from '../video/types';

/** When the user leaves the app, iOS has opened the picture-in-picture window well within this time. */
const WINDOW_OPENS_MS = 2000;

/**
 * Stops the video when the user leaves an iPhone's app and no picture-in-picture window opens. Returns a function that
 * stops it in other cases. The video isn't paused, so it continues when the user is in the app.
 */
export function useStopInBackground(
  video: RefObject<VideoRef | null>,
  props: VideoViewProps,
  isInWindow: () => boolean,
) {
  const wasStopped = useRef(false);
  const stop = () => {
    wasStopped.current = true;
    video.current?.pause();
  };
  const continueIfStopped = useStableCallback((isPaused = props.paused) => {
    if (!wasStopped.current || isPaused || appState.current() === 'background') return;
    wasStopped.current = false;
    video.current?.resume();
  });
  useEffect(() => onForeground(continueIfStopped), []);
  // The changed prop alone isn't enough: it can reach the native side before the command that has stopped the video.
  useEffect(() => continueIfStopped(props.paused), [props.paused]);

  // Since version 26.4, iOS lets the sound of a video continue behind a locked screen. iOS 27 stops it again.
  const stopBehindLock = useStableCallback(() => {
    if (!props.paused && !props.playsInBackground && !isInWindow() && !externalPlayback.isActive()) stop();
  });
  useEffect(() => {
    if (!isIos()) return undefined;
    let leaving: ReturnType<typeof setTimeout>;
    const unsubscribe = appState.subscribe((name) => {
      clearTimeout(leaving);
      if (name === 'background') leaving = setTimeout(stopBehindLock, WINDOW_OPENS_MS);
    });
    return () => {
      unsubscribe();
      clearTimeout(leaving);
    };
  }, []);

  return stop;
}
