import type { CastMediaStatus, CastTrack } from 'src/platform/cast';
import { deviceInfo } from 'src/platform/device';
import { receiverTrackIds } from '../kit/tracks/receiverTrackIds';
import type { Player } from './player';

/**
 * Updates the menu with the tracks of a receiver that plays. When it starts what this phone has sent, it gets this
 * phone's languages, once. From then on, the receiver is right: anybody may choose its tracks, on any phone or with the
 * television's remote control. `hasJoined` is true for media that was already playing when this phone joined.
 */
export function onReceiverTracks(player: Player, status: CastMediaStatus, hasJoined = false) {
  const { playerState, mediaInfo, activeTrackIds } = status;
  if (!player.derived.isCasting || !mediaInfo || (playerState !== 'PLAYING' && playerState !== 'PAUSED')) return;
  const { mediaTracks = [], contentId, customData } = mediaInfo;
  const { deviceId = deviceInfo.uniqueId, sessionId = contentId } = customData ?? {};
  const isStart = !hasJoined && deviceId === deviceInfo.uniqueId && sessionId !== player.state.receiverSessionId;
  // A receiver can begin to play before it reports its tracks.
  if (mediaTracks.length) player.set({ receiverSessionId: sessionId });
  // A choice that the viewer has just made here isn't in the status yet.
  if (player.state.sentTrackIds && !isStart) return;
  const ofKind = (kind: CastTrack['type']) => mediaTracks.filter(({ type }) => type === kind);
  const tracks = { audioTracks: ofKind('audio'), textTracks: ofKind('text') };
  player.ports.kit.onReceiverData(tracks, isStart ? undefined : activeTrackIds);
  if (isStart) void sendTracks(player);
}

/** Makes the receiver play the tracks that the menu shows. */
export async function sendTracks(player: Player) {
  const { tracks, castClient } = player.state;
  const ids = receiverTrackIds(tracks);
  if (!player.derived.isCasting || !castClient || !ids) return;
  player.set({ sentTrackIds: ids });
  await castClient.setActiveTrackIds(ids).catch(() => {});
  // The viewer has chosen other tracks in the meantime.
  if (player.state.sentTrackIds !== ids) return;
  player.set({ sentTrackIds: undefined });
  // The receiver may have refused the tracks, or somebody else may have changed them.
  const status = await castClient.getMediaStatus().catch(() => null);
  if (status) onReceiverTracks(player, status);
}
