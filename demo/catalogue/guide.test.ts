import { channels } from './channels';
import { DAY_MS, findProgramme, programmesBetween } from './guide';

const startMs = Date.UTC(2026, 0, 5);
const endMs = startMs + 3 * DAY_MS;

test('programmes on a channel follow each other without gaps, and can be found by their ids', () => {
  for (const channel of channels.filter(({ hasEpg }) => hasEpg)) {
    // Matches run over by a minute.
    const overlapMs = channel.theme === 'sport' ? 60_000 : 0;
    const programmes = programmesBetween(channel, startMs, endMs);
    expect(programmes[0]?.startMs).toBeLessThanOrEqual(startMs);
    expect(programmes.at(-1)?.endMs).toBeGreaterThanOrEqual(endMs);
    expect(programmes.slice(1).map((programme) => programme.startMs)).toEqual(
      programmes.slice(0, -1).map((programme) => programme.endMs - overlapMs),
    );
    expect(programmes.map(({ id }) => findProgramme(id))).toEqual(programmes);
  }
});

test('a channel never repeats a programme soon, and a match runs on only one channel', () => {
  const matches = new Map<string, string>();
  for (const channel of channels) {
    const shows = programmesBetween(channel, startMs, endMs).map(({ show }) => show);
    expect(shows.filter((show, index) => shows.slice(index + 1, index + 3).includes(show))).toEqual([]);
    if (channel.theme !== 'sport') continue;
    for (const { id } of shows) {
      expect(matches.get(id) ?? channel.name).toBe(channel.name);
      matches.set(id, channel.name);
    }
  }
});
