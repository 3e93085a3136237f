import type { CastMediaStatus } from 'src/platform/cast';
import { deviceInfo } from 'src/platform/device';
import { selectSubtitlesLanguage } from 'src/store/user/selectors';
import { NO_SUBTITLES } from '../kit/tracks/chooseTracks';
import { playingTracks } from '../kit/tracks/playingTracks';
import { receiverTrackIds } from '../kit/tracks/receiverTrackIds';
import type { Player } from './player';

/**
 * Decides whether a receiver keeps its tracks. It follows this phone only when it starts what this phone has sent. If it
 * already plays, somebody may have chosen the tracks on another phone or with the television's remote control. Call this
 * when the player learns what the receiver plays.
 */
export function keepTracks(player: Player, status: CastMediaStatus, hasJustStarted: boolean) {
  const { customData, mediaTracks } = status.mediaInfo ?? {};
  const { deviceId = deviceInfo.uniqueId, sessionId } = customData ?? {};
  const { playingSessionId, isChoosingTracks } = player.state;
  // The cast library also reports a start for media that has been playing, with the first status that it receives. This
  // happens when a phone joins, and each time it is unlocked.
  const hasStartedBefore = !!sessionId && sessionId === playingSessionId;
  // A choice that the viewer has just made here isn't in the status yet.
  if (hasStartedBefore && isChoosingTracks) return;
  // Nobody can have chosen tracks that the receiver hasn't reported yet.
  const isPlaying = !!mediaTracks?.length && (status.playerState === 'PLAYING' || status.playerState === 'PAUSED');
  const isFollowing = deviceId === deviceInfo.uniqueId && !hasStartedBefore && (hasJustStarted || !isPlaying);
  player.set({
    playingSessionId: isPlaying || hasStartedBefore ? sessionId : undefined,
    keptTrackIds: isFollowing ? undefined : (status.activeTrackIds ?? []),
  });
}

/**
 * Makes the next episode continue with the languages that somebody has chosen on the receiver. Any phone that has joined
 * the receiver may be the one that sends the next episode.
 */
export function continueKeptTracks({ ports, derived, state }: Player) {
  if (derived.isCasting && state.keptTrackIds?.length) ports.kit.continueReceiverChoice();
}

/**
 * Makes the receiver play the same audio and subtitles as the player. `chosen` is a new choice that isn't in the
 * player's state yet. If the receiver keeps its tracks, only such a choice changes them.
 */
export function sendTracks(player: Player, chosen?: Partial<Player['state']['tracks']>) {
  const { tracks, castClient, keptTrackIds } = player.state;
  if (!player.derived.isCasting || (keptTrackIds && !chosen)) return;
  const language = selectSubtitlesLanguage(player.ports.store.getState());
  const ids = receiverTrackIds({
    ...tracks,
    selectedTextTrack: tracks.selectedTextTrack ?? (language === 'off' ? NO_SUBTITLES : { language }),
    ...(keptTrackIds?.length && playingTracks(tracks, keptTrackIds)),
    ...chosen,
  });
  if (!ids) return;
  if (chosen) player.set({ keptTrackIds: ids, isChoosingTracks: true });
  void castClient
    ?.setActiveTrackIds(ids)
    .catch(() => {})
    .then(() => player.set({ isChoosingTracks: false }));
}
