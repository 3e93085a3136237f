import { channels } from './channels';
import { DAY_MS, findProgramme, programmesBetween } from './guide';
import { showsByTheme } from './shows';

const startMs = Date.UTC(2026, 0, 5);
const endMs = startMs + 3 * DAY_MS;

test('programmes on a channel follow each other without gaps, and can be found by their ids', () => {
  for (const channel of channels) {
    const programmes = programmesBetween(channel, startMs, endMs);
    expect(programmes[0]?.startMs).toBeLessThanOrEqual(startMs);
    expect(programmes.at(-1)?.endMs).toBeGreaterThanOrEqual(endMs);
    expect(programmes.slice(1).map((programme) => programme.startMs)).toEqual(
      programmes.slice(0, -1).map((programme) => programme.endMs),
    );
    expect(programmes.map(({ id }) => findProgramme(id))).toEqual(programmes);
  }
});

test('a channel broadcasts at least half of its other shows before it repeats one', () => {
  for (const channel of channels) {
    const ids = programmesBetween(channel, startMs, endMs).map(({ show }) => show.id);
    const distance = Math.floor(showsByTheme[channel.theme].length / 2);
    expect(ids.filter((id, index) => ids.slice(index + 1, index + 1 + distance).includes(id))).toEqual([]);
  }
});
