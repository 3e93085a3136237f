import { getBlockReason } from 'src/components/playback/getBlockReason';
import type { ContentMetadata } from 'src/services/content/types';
import { selectAgeLimit } from 'src/store/profiles/selectors';
import { selectProgramsRectangles } from 'src/store/programs/selectors';
import { isScheduled } from './derivedState';
import { onAirAt } from './liveEdge';
import { BEHIND_LIVE_SECONDS } from './liveWindow';
import { nowInSeconds, type Player, type PlayerOperations } from './player';

/** A jump to live takes some time. Until then, the video or the receiver may still report its old position. */
const JUMP_AGAIN_SECONDS = 10;

/** Returns the known programmes of the current channel that the viewer may not watch. */
export function blockedPrograms({ ports, derived }: Player): ContentMetadata[] {
  const state = ports.store.getState();
  const ageLimit = selectAgeLimit(state);
  return selectProgramsRectangles(state)
    .flatMap(({ programsByChannels }) => programsByChannels[derived.channelId ?? ''] ?? [])
    .filter((program) => getBlockReason(program, ageLimit));
}

/**
 * Returns how far back the viewer may watch a live stream, in seconds since the epoch. Blackouts and the age limit have
 * only been checked for the current programme, so this is the time when it began. If the current programme isn't known,
 * it is the end of the last programme that the viewer may not watch, or 0 if there is none.
 */
export function checkedSince(player: Player): number {
  const { liveProgram } = player.state;
  if (isScheduled(liveProgram)) return liveProgram.air_time_start;
  const now = nowInSeconds();
  const ends = blockedPrograms(player).flatMap(({ air_time_end: end = 0 }) => (end <= now ? end : []));
  return Math.max(0, ...ends);
}

export function checkedPictureOperations(player: Player) {
  let jumpedAt = 0;

  return {
    /**
     * Returns to live if the picture is older than what has been checked for blackouts and the age limit. Call this for
     * every position that a live stream reports, on the phone, in the picture-in-picture window or on a receiver.
     *
     * The player can't always prevent such a picture. For example, after a sleep, Android's video still counts from the
     * old start of the window, so a jump to live leads to a programme that is over.
     */
    checkPicture(position) {
      const now = nowInSeconds();
      // Apart from a short padding, a start-over stream begins with its own programme.
      if (player.state.isStartOver || now - jumpedAt < JUMP_AGAIN_SECONDS) return;
      if (onAirAt(player, position) >= checkedSince(player) - BEHIND_LIVE_SECONDS) return;
      jumpedAt = now;
      player.onJumpToLive();
    },
  } satisfies Partial<PlayerOperations>;
}
