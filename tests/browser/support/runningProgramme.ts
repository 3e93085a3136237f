import { type Channel, channels } from '../../../demo/catalogue/channels';
import { type Programme, programmesFrom } from '../../../demo/catalogue/guide';
import { ageLimitOf } from '../../../src/services/profiles/ageLimit';

const MINUTE_MS = 60_000;

const NORWEGIAN_LIMIT = ageLimitOf({ parentalLevel: -1 }, 'no');

/**
 * Finds a running programme on one of the wanted channels that a Norwegian user may see without a PIN. It must not start
 * or end during the test.
 */
export function runningProgramme(
  isWanted: (channel: Channel) => boolean,
  minutesOnAir = 2,
  nowMs = Date.now(),
): Programme {
  const running = channels.filter(isWanted).flatMap((channel) => programmesFrom(channel, nowMs, 1));
  const found = running.find(
    (programme) =>
      programme.show.rating <= NORWEGIAN_LIMIT &&
      nowMs - programme.startMs > minutesOnAir * MINUTE_MS &&
      programme.endMs - nowMs > 3 * MINUTE_MS,
  );
  if (!found) throw new Error('No wanted channel is in the middle of a programme.');
  return found;
}

export const hasStartOver = ({ startOver }: Channel) => startOver;
export const hasNoCatchup = ({ catchup }: Channel) => !catchup;

export const channelToStartOver = (minutesOnAir?: number): string =>
  runningProgramme(hasStartOver, minutesOnAir).channel.id;
