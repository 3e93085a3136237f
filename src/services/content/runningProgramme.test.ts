import { playableOf, runningProgramme } from './runningProgramme';
import type { ContentMetadata, NowNextData } from './types';

const NOW_MS = 10_000_000;
const programme = (id: string, endsInSeconds: number) => ({ id, air_time_end: NOW_MS / 1000 + endsInSeconds });
const unknown = { blackedOut: false };
const following = programme('next', 900);

test.each<[string, ContentMetadata, ContentMetadata, string | undefined]>([
  ['what is on', programme('now', 60), following, 'now'],
  ['what has begun since', programme('now', -60), following, 'next'],
  ['what follows on a programme without an end', { id: 'now' }, following, 'next'],
  ['what follows on a gap', unknown, following, 'next'],
  ['what is on, though nothing follows', programme('now', 60), unknown, 'now'],
  ['nothing where nothing is known', unknown, unknown, undefined],
])('a channel shows %s', (_fact, now, next, id) => {
  expect(runningProgramme({ now, next } as NowNextData, NOW_MS)?.id).toBe(id);
});

test('a channel that the guide knows nothing of can be watched all the same', () => {
  const [channel, record] = [{ id: 'c1' }, { channel_id: 'c1', now: unknown, next: unknown } as unknown as NowNextData];
  expect(playableOf({ ...record, now: following }, channel, NOW_MS)).toBe(following);
  expect(playableOf(record, channel, NOW_MS)).toBe(channel);
  expect(playableOf(record, undefined, NOW_MS)).toBe(record);
});
