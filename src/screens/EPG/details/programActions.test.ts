import { parseProgram } from 'src/services/content/parseLists';
import type { ContentMetadata } from 'src/services/content/types';
import { detailsItemOf, playLinkOf } from './programActions';

const HOUR = 3_600_000;
const NOW = Date.parse('2026-03-10T20:00:00Z');
const program = { id: 'news', channelId: 'c1', startTime: NOW - 2 * HOUR, endTime: NOW - HOUR };
const details = (changes: object = {}): ContentMetadata =>
  parseProgram({ airingId: 'news', startTimeMillis: program.startTime, endTimeMillis: program.endTime, ...changes });
const catchupUntil = (deactivateTs: number) => ({
  catchup: true,
  catchupInstance: { url: 'news.mpd', activateTs: program.startTime, deactivateTs },
});

test.each<[string, boolean, ContentMetadata | undefined]>([
  ['whose details are unknown', true, undefined],
  ['that can be watched again', true, details(catchupUntil(NOW + HOUR))],
  ['that could be watched until an hour ago', false, details(catchupUntil(NOW - HOUR))],
  ['without a stream', false, details()],
  ['that its series does not list', true, detailsItemOf(program)],
])('a past programme %s has a play button: %s', (_case, hasButton, known) => {
  expect(!!playLinkOf(program, false, known, NOW)).toBe(hasButton);
});

test('a programme without catch-up plays while it is live', () => {
  expect(playLinkOf({ ...program, endTime: NOW + HOUR }, true, details(), NOW)).toBe('tavorin://play/live/c1/EPG');
});
