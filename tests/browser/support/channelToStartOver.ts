import { channels } from '../../../demo/catalogue/channels';
import { programmesFrom } from '../../../demo/catalogue/guide';

const MINUTE_MS = 60_000;

/** A channel that can start over, in the middle of a programme: the test must not run into its beginning or end. */
export function channelToStartOver(minutesOnAir = 2, nowMs = Date.now()): string {
  const channel = channels.find((one) => {
    const [programme] = programmesFrom(one, nowMs, 1);
    return (
      one.startOver &&
      programme &&
      nowMs - programme.startMs > minutesOnAir * MINUTE_MS &&
      programme.endMs - nowMs > 3 * MINUTE_MS
    );
  });
  if (!channel) throw new Error('No channel is in the middle of a programme.');
  return channel.id;
}
