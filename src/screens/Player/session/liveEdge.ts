import { isIos } from 'src/platform/os';
import { getReceiverOffset } from './casting';
import { nowInSeconds, type Player } from './player';

/** Returns the position of what is on air now. The slider can end before, because it ends with the programme. */
export function liveEdge({ state }: Player): number {
  const { liveEdgeAtLoad, loadStartTimestamp = 0, lastSeekableDuration, isStartOver } = state;
  // Only on Android, and not in a start-over stream, position 0 moves on with time.
  if (isIos() || isStartOver) return liveEdgeAtLoad + nowInSeconds() - loadStartTimestamp;
  return lastSeekableDuration;
}

/**
 * Returns the position of viewers who watch live. Android's player starts a live stream up to 30 s before its end, so
 * that it always has data. The other positions at load are already those of the live edge.
 */
export function livePosition(player: Player): number {
  const { nielsenDuration: lengthAtLoad, liveEdgeAtLoad, isStartOver } = player.state;
  const hasDelay = !isIos() && !player.derived.isCasting && !isStartOver;
  return liveEdge(player) - (hasDelay ? Math.max(0, lengthAtLoad - liveEdgeAtLoad) : 0);
}

/** Returns when a position of a live stream was on air, in seconds since the epoch. */
export function onAirAt(player: Player, position: number): number {
  const { receiverClock } = player.state;
  return player.derived.isCasting && receiverClock
    ? receiverClock.startedAt + getReceiverOffset(player) + position
    : nowInSeconds() - (livePosition(player) - position);
}
