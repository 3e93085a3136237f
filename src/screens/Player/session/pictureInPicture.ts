import { skipIntervals } from 'src/components/player/seek/skipIntervals';
import { isAndroid, isIos } from 'src/platform/os';
import { PiPActions, PiPState } from 'src/services/playback/playerConstants';
import { selectPlayerConfigSetting } from 'src/store/config/selectors';
import { SWRVE_PIP_ACTION } from 'src/tracking/events/eventNames';
import type { Player, PlayerOperations } from './player';

export function pictureInPictureOperations(player: Player) {
  return {
    /** On iOS, the video component opens the picture-in-picture window itself and reports its changes here. */
    onPictureInPictureStatusChanged({ isActive, close, isVideoGone }) {
      const { appState, isPaused, pausedByUser, playerCurrentTime, videoDuration } = player.state;
      // The window stays open at the end of a film. When the viewer then closes it or returns to the app, the player
      // closes as well, because it has nothing more to play.
      const hasEnded = !player.derived.isLive && videoDuration > 0 && playerCurrentTime >= videoDuration;
      if (isIos() && close && appState === 'background') player.closePlayer();
      else if (!isActive && hasEnded) player.closePlayer();
      else if (isActive) player.set({ pipState: PiPState.OPEN, isPaused: pausedByUser && isPaused });
      // In the background, the next stream has no window to play in, so it waits until the viewer returns.
      else if (isVideoGone) player.set({ pipState: PiPState.RESTORE, isPaused: isPaused || appState === 'background' });
      else player.set({ pipState: PiPState.RESTORE, playbackRate: 1 });
    },
  } satisfies Partial<PlayerOperations>;
}

/**
 * On Android, the whole app changes to the picture-in-picture window. So the window's changes and buttons arrive
 * through the `pictureInPicture` port, not as events of the video.
 */
export function subscribeToPip(player: Player): (() => void) | undefined {
  if (!isAndroid()) return undefined;
  const { pictureInPicture, store } = player.ports;
  const endModes = pictureInPicture.onModeChange((pipState: PiPState) => player.set({ pipState }));
  const endActions = pictureInPicture.onAction((action) => {
    const { pipSkipOffset } = player.state;
    const { skip_back_interval, skip_forward_interval } = skipIntervals(selectPlayerConfigSetting(store.getState()));
    if (action === PiPActions.PLAY_STATUS) player.onPlayPause();
    if (action === PiPActions.FAST_FORWARD) player.set({ pipSkipOffset: pipSkipOffset + skip_forward_interval });
    if (action === PiPActions.REWIND) player.set({ pipSkipOffset: pipSkipOffset - skip_back_interval });
  });
  return () => {
    endModes();
    endActions();
  };
}

/**
 * Whether Android may open the picture-in-picture window when the viewer leaves the app. It reads this at the moment of
 * leaving, so the value must always be up to date, however a pause has begun or ended.
 */
export const mayOpenPip = ({ state, derived }: Player) =>
  !derived.isPlayerUnavailable && !state.pausedByUser && !state.isClosing;

export function applyPipSkip(player: Player) {
  const { pipSkipOffset, playerCurrentTime, seek } = player.state;
  if (!pipSkipOffset || seek.isSeeking || !player.ports.video.isThere()) return;
  player.set({ pipSkipOffset: 0 });
  player.ports.video.seek(Math.max(0, playerCurrentTime + pipSkipOffset));
}

export function onPipStateChange(player: Player) {
  const { pipState } = player.state;
  if (pipState === -1) return;
  player.ports.track(SWRVE_PIP_ACTION, { 'Pip Action': pipState === PiPState.OPEN ? 'open' : 'close' });
  if (pipState === PiPState.CLOSE) player.closePlayer();
}
