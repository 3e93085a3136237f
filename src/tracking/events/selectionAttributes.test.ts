import { getVideoName, getVideoType, selectionAttributes } from './selectionAttributes';

const nowSeconds = Date.now() / 1000;
const onAir = { channel_id: 'nrk', air_time_start: nowSeconds - 60, air_time_end: nowSeconds + 60 };

test.each([
  [{ type: 'episode', ...onAir }, 'live'],
  [{ type: 'series' }, 'series'],
  [{ type: 'other', catchup: true, air_time_end: 1 }, 'catchup'],
  [{ type: 'other', catchup: true }, 'video'],
  [{ type: 'tv_channel' }, ''],
])('the kind of %j is "%s"', (item, kind) => {
  expect(getVideoType(item)).toBe(kind);
});

test('an episode has its own title and numbers as its name, and a live one has its channel', () => {
  const pilot = { type: 'episode', episode_title: 'Pilot', season_no: 1, episode_no: 5 };
  expect(getVideoName(pilot)).toBe('Pilot S01/E05');
  expect(getVideoName({ ...pilot, season_no: 12, episode_no: 123 })).toBe('Pilot S12/E123');
  expect(getVideoName({ ...pilot, season_no: undefined })).toBe('Pilot ');
  expect(getVideoName({ ...pilot, ...onAir }, { title: 'NRK1' })).toBe('NRK1');
});

test('the length of a programme without a duration is its time on air', () => {
  const lengthOf = (item: object) => selectionAttributes(item, {})['length_of_video_(min)'];
  expect(lengthOf({ air_time_start: 100, air_time_end: 100 + 45 * 60 })).toBe(45);
  expect(lengthOf({})).toBe('0');
});
