import { channels } from '../../../demo/catalogue/channels';
import { type Programme, programmesFrom } from '../../../demo/catalogue/guide';
import { ageLimitOf } from '../../../src/services/profiles/ageLimit';

const MINUTE_MS = 60_000;

const NORWEGIAN_LIMIT = ageLimitOf({ parentalLevel: -1 }, 'no');

/**
 * What runs on a channel that can start over, free for a Norwegian without a PIN, and in its middle: the test must not run
 * into its beginning or end.
 */
export function programmeToStartOver(minutesOnAir = 2, nowMs = Date.now()): Programme {
  const running = channels.filter(({ startOver }) => startOver).flatMap((channel) => programmesFrom(channel, nowMs, 1));
  const found = running.find(
    (programme) =>
      programme.show.rating <= NORWEGIAN_LIMIT &&
      nowMs - programme.startMs > minutesOnAir * MINUTE_MS &&
      programme.endMs - nowMs > 3 * MINUTE_MS,
  );
  if (!found) throw new Error('No channel is in the middle of a programme.');
  return found;
}

export const channelToStartOver = (minutesOnAir?: number, nowMs?: number): string =>
  programmeToStartOver(minutesOnAir, nowMs).channel.id;
