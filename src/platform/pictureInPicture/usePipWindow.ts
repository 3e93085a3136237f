import { type RefObject, useEffect, useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import type { VideoRef } from 'react-native-video';
import { appState } from '../appState';
import { onForeground } from '../appState/onForeground';
import { isAndroid, isIos } from '../os';
import { useStableCallback } from '../react/useStableCallback';
import type { VideoViewProps } from '../video/types';
import { type PipWindowEvent, type PipWindowState, pipReducer } from './pipReducer';
import { pipWindow } from './pipWindow';
import { useStopInBackground } from './useStopInBackground';

/**
 * Lets a video continue in the picture-in-picture window when the user leaves the app.
 *
 * While Android's window is open, React Native doesn't update, add or remove native views, so changed props have no
 * effect. Only commands reach the video. `renewVideo` replaces the video component by a new one.
 */
export function usePipWindow(video: RefObject<VideoRef | null>, props: VideoViewProps, renewVideo: () => void) {
  const isAllowed = useSyncExternalStore(pipWindow.onPermissionChange, pipWindow.isAllowed);
  const state = useRef<PipWindowState>({ mode: 'restored' });
  const isOpen = () => state.current.mode === 'open';

  const send = useStableCallback((event: PipWindowEvent) => {
    const before = state.current.mode;
    state.current = pipReducer(state.current, event);
    const { mode } = state.current;
    if (mode === before) return;
    if (isAndroid()) pipWindow.emitMode(mode);
    else
      props.onPictureInPicture?.({
        isActive: mode === 'open',
        close: mode === 'closed',
        isVideoGone: event.type === 'videoGone',
      });
  });
  useEffect(() => onForeground(() => send({ type: 'appInFront', nowMs: Date.now() })), []);

  // When the user returns by the app's icon, iOS leaves the window open, and the player in the app has no picture.
  const closeInApp = useStableCallback(() => {
    const { current } = state;
    const isInApp = isIos() && appState.current() === 'active';
    if (isInApp && current.mode === 'open' && !current.isReturnAnnounced) video.current?.exitPictureInPicture();
  });
  useEffect(() => onForeground(closeInApp), []);

  const stopUntilReturn = useStopInBackground(video, props, isOpen);

  const commandPause = useStableCallback((isPaused = false) => {
    if (!isAndroid() || !isOpen()) return;
    if (isPaused) video.current?.pause();
    else video.current?.resume();
  });
  useEffect(() => commandPause(props.paused), [props.paused]);

  // Closes the window by replacing the video component. The old component closes the window when it unmounts, in
  // `closeWithVideo`. We can't keep the old component, because it never shows its picture again after that.
  const leave = useStableCallback(() => isOpen() && renewVideo());
  useEffect(() => pipWindow.onLeave(leave), []);

  const closeWithVideo = useStableCallback(() => {
    // Pauses the video, because its native view may outlive this component: while the window is open, React Native only
    // removes the view once the app is in front again.
    commandPause(true);
    if (isAndroid() && isOpen()) video.current?.exitPictureInPicture();
    send({ type: 'videoGone' });
  });
  // The cleanup of a layout effect runs while the video component still accepts commands. The cleanup of a plain effect
  // would run too late.
  useLayoutEffect(() => closeWithVideo, []);

  return {
    isAllowed: !!props.allowsPictureInPicture && isAllowed,
    isOpen,

    onStatusChange(isActive: boolean) {
      if (!isActive) {
        send({
          type: 'gone',
          isAndroid: isAndroid(),
          isAppInFront: appState.current() === 'active',
          nowMs: Date.now(),
        });
        return;
      }
      // Resets the value that `confirmReturn` sends to iOS when the window returns to the app. The video component only
      // sends a value that differs from the last one, so without this reset, it would send nothing when the next window
      // returns.
      video.current?.restoreUserInterfaceForPictureInPictureStopCompleted(false);
      send({ type: 'opened' });
      // If Android pauses the app before it opens the window, the component has paused the video, too. This continues
      // the video, unless the viewer has paused it.
      commandPause(props.paused);
      closeInApp();
    },

    /**
     * iOS keeps the window open until the app confirms that the player is in its place again. The player never left its
     * place, so we confirm at once.
     */
    confirmReturn() {
      send({ type: 'returnAnnounced' });
      video.current?.restoreUserInterfaceForPictureInPictureStopCompleted(true);
    },

    /**
     * Call this when Android's video was paused or started. The cause can be the window's button, the closing of the
     * window, or our own command.
     */
    onPauseChange(isPaused: boolean) {
      if (isPaused) send({ type: 'videoPaused' });
      if (isOpen()) {
        if (isPaused) props.onAudioInterruption?.();
        else if (props.paused) pipWindow.emitPlayPressed();
        return;
      }
      // If a licence fails, the component opens the stream again by itself and always plays it, also during a pause or
      // behind a locked screen. And when the user returns to the app, it plays before it receives a pause that was set in
      // the background.
      const isInBackground = appState.current() === 'background' && !props.playsInBackground;
      if (isPaused || !(props.paused || isInBackground)) return;
      stopUntilReturn();
    },
  };
}
