import { currentProgram, playableOf } from './currentProgram';
import type { ContentMetadata, NowNextData } from './types';

const NOW_MS = 10_000_000;
const program = (id: string, endsInSeconds: number) => ({ id, air_time_end: NOW_MS / 1000 + endsInSeconds });
const unknown = { blackedOut: false };
const following = program('next', 900);

test.each<[string, ContentMetadata, ContentMetadata, string | undefined]>([
  ['the current programme', program('now', 60), following, 'now'],
  ['the next programme after the current one has ended', program('now', -60), following, 'next'],
  ['the next programme if the current one has no end', { id: 'now' }, following, 'next'],
  ['the next programme during a gap', unknown, following, 'next'],
  ['the current programme even if the next is unknown', program('now', 60), unknown, 'now'],
  ['nothing if both programmes have ended', program('now', -900), program('next', -60), undefined],
  ['nothing if no programme is known', unknown, unknown, undefined],
])('a channel shows %s', (_fact, now, next, id) => {
  expect(currentProgram({ now, next } as NowNextData, NOW_MS)?.id).toBe(id);
});

test('a channel without programmes in the guide can still be played', () => {
  const [channel, record] = [{ id: 'c1' }, { channel_id: 'c1', now: unknown, next: unknown } as unknown as NowNextData];
  expect(playableOf({ ...record, now: following }, channel, NOW_MS)).toBe(following);
  expect(playableOf(record, channel, NOW_MS)).toBe(channel);
  expect(playableOf(record, undefined, NOW_MS)).toBe(record);
});
