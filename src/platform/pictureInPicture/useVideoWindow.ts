import { type RefObject, useEffect, useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import type { VideoRef } from 'react-native-video';
import { appState } from '../appState';
import { onReturn } from '../appState/onReturn';
import { isAndroid } from '../os';
import { useLatestFunction } from '../react/useLatestFunction';
import type { VideoViewProps } from '../video/types';
import { videoWindow } from './videoWindow';
import { type WindowEvent, type WindowState, windowAfter } from './windowAfter';

/**
 * Lets a video go on in the small window when the user leaves the app. While Android's is open, no property reaches the
 * native view and no view comes or goes: only commands do. `renewVideo` puts another component in the place of this one.
 */
export function useVideoWindow(video: RefObject<VideoRef | null>, props: VideoViewProps, renewVideo: () => void) {
  const isAllowed = useSyncExternalStore(videoWindow.onPermissionChange, videoWindow.isAllowed);
  const state = useRef<WindowState>({ mode: 'restored' });
  const isOpen = () => state.current.mode === 'open';

  const send = useLatestFunction((event: WindowEvent) => {
    const before = state.current.mode;
    state.current = windowAfter(state.current, event);
    const { mode } = state.current;
    if (mode === before) return;
    if (isAndroid()) videoWindow.tellMode(mode);
    else props.onPictureInPicture?.({ isActive: mode === 'open', close: mode === 'closed' });
  });
  useEffect(() => onReturn(() => send({ type: 'appInFront', nowMs: Date.now() })), []);

  const commandPause = useLatestFunction((isPaused = false) => {
    if (!isAndroid() || !isOpen()) return;
    if (isPaused) video.current?.pause();
    else video.current?.resume();
  });
  useEffect(() => commandPause(props.paused), [props.paused]);

  // A component that is told to leave the window never gets its picture back. So it goes, and leaves as it does.
  const leave = useLatestFunction(() => isOpen() && renewVideo());
  useEffect(() => videoWindow.onLeave(leave), []);

  const takeWindowAlong = useLatestFunction(() => {
    // Its native view would play on until the app is back, unheard by anyone here.
    commandPause(true);
    if (isAndroid() && isOpen()) video.current?.exitPictureInPicture();
    send({ type: 'videoGone' });
  });
  // By the time of a plain effect's end, the component takes no more commands.
  useLayoutEffect(() => takeWindowAlong, []);

  return {
    isAllowed: !!props.allowsPictureInPicture && isAllowed,
    isOpen,

    followStatus(isActive: boolean) {
      if (!isActive) {
        send({
          type: 'gone',
          isAndroid: isAndroid(),
          isAppInFront: appState.current() === 'active',
          nowMs: Date.now(),
        });
        return;
      }
      // The component hands on only an answer that differs from the last one: this makes room for that of the next return.
      video.current?.restoreUserInterfaceForPictureInPictureStopCompleted(false);
      send({ type: 'opened' });
      // Where Android pauses the app before it opens the window, the component has paused the video with it.
      commandPause(props.paused);
    },

    /** iOS keeps the small window until it hears that the player is back in its place, which it never left. */
    confirmReturn() {
      send({ type: 'returnAnnounced' });
      video.current?.restoreUserInterfaceForPictureInPictureStopCompleted(true);
    },

    /** Android's video has been paused or started: by the window's button, by its closing, or by our own command. */
    followPause(isPaused: boolean) {
      if (isPaused) send({ type: 'videoPaused' });
      if (!isOpen()) return;
      if (isPaused) props.onAudioInterruption?.();
      else if (props.paused) videoWindow.tellPlayPressed();
    },
  };
}
