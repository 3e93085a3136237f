import { receiverClockOf, receiverOffset } from './receiverClock';

const LOADED_AT = 100_000;
const aStatus = (streamPosition: number, startTime?: number, endTime = 0) => ({
  playerState: 'PLAYING' as const,
  mediaInfo: null,
  streamPosition,
  ...(startTime !== undefined && { liveSeekableRange: { startTime, endTime } }),
});

test.each([
  ['at the live edge', aStatus(9000, 5400, 9000), 9060, false, undefined, 3600],
  ['at the live edge, on iOS', aStatus(9000, 5400, 9000), 9060, true, undefined, 3660],
  ['ten seconds behind the live edge', aStatus(8990, 5400, 9000), 9050, false, undefined, 3590],
  ['at the live edge, without a seekable range', aStatus(0), 60, false, undefined, 1],
  ['in a programme that was started over', aStatus(9000, 5400, 9000), 6030, false, 6000, 30],
])(
  'converts the position of a receiver %s, a minute after loading',
  (_what, status, receiverPosition, isIos, startOverPosition, position) => {
    const clock = receiverClockOf(status, LOADED_AT);
    const offset = receiverOffset(clock, { now: LOADED_AT + 60, loadedAt: LOADED_AT, isIos, startOverPosition });
    expect(receiverPosition - offset).toBe(position);
  },
);
