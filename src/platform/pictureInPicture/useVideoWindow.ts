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
 * Lets a video continue in the small picture-in-picture window when the user leaves the app. While Android's window is
 * open, React Native doesn't update, add or remove native views, so changed props have no effect. Only commands reach
 * the video. `renewVideo` replaces the video component by a new one.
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

  // Closes the small window by replacing the video component. The old component closes the window when it unmounts, in
  // `takeWindowAlong`. We can't keep the old component, because it never shows its picture again after that.
  const leave = useLatestFunction(() => isOpen() && renewVideo());
  useEffect(() => videoWindow.onLeave(leave), []);

  const takeWindowAlong = useLatestFunction(() => {
    // Pauses the video, because its native view may outlive this component: while the window is open, React Native only
    // removes the view once the app is in front again.
    commandPause(true);
    if (isAndroid() && isOpen()) video.current?.exitPictureInPicture();
    send({ type: 'videoGone' });
  });
  // The cleanup of a layout effect runs while the video component still accepts commands. The cleanup of a plain effect
  // would run too late.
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
      // Resets the answer true, which `confirmReturn` gives to iOS when the window returns to the app. The video
      // component only sends an answer that differs from the last one. Without this reset, it would send nothing when
      // the next window returns.
      video.current?.restoreUserInterfaceForPictureInPictureStopCompleted(false);
      send({ type: 'opened' });
      // If Android pauses the app before it opens the window, the component has paused the video, too. This continues
      // the video, unless the viewer has paused it.
      commandPause(props.paused);
    },

    /**
     * iOS keeps the small window open until the app confirms that the player is in its place again. The player never
     * left its place, so we confirm at once.
     */
    confirmReturn() {
      send({ type: 'returnAnnounced' });
      video.current?.restoreUserInterfaceForPictureInPictureStopCompleted(true);
    },

    /**
     * Call this when Android's video was paused or started. The cause can be the window's button, the closing of the
     * window, or our own command.
     */
    followPause(isPaused: boolean) {
      if (isPaused) send({ type: 'videoPaused' });
      if (!isOpen()) return;
      if (isPaused) props.onAudioInterruption?.();
      else if (props.paused) videoWindow.tellPlayPressed();
    },
  };
}
