import type { ShownPrograms } from './getCurrentPrograms';
import { nowNextName } from './nowNextName';

const at = (hours: number, minutes = 0) => new Date(2026, 2, 10, hours, minutes).getTime() / 1000;
const news = { id: 'news', title: 'News', air_time_start: at(20), air_time_end: at(20, 30) };
const film = { id: 'film', title: 'The Ferry', air_time_start: at(20, 30) };

test.each<[string, ShownPrograms, string]>([
  ['its programmes', { current: news, next: film }, 'News, 20:00 - 20:30, Kysten, 20:30 The Ferry'],
  ['only the known programme', { current: news, next: {} }, 'News, 20:00 - 20:30, Kysten'],
  ['only the channel if there is no guide', { current: {}, next: {} }, 'Kysten'],
])('the name of a channel’s tile contains %s', (_fact, shown, name) => {
  expect(nowNextName(shown, 'Kysten')).toBe(name);
});
