import type { ContentMetadata } from 'src/services/content/types';
import { startStore } from '../testing/startStore';
import { getChannelsPrograms, getEpg } from './actions';
import { getDateParams } from './getDateParams';
import { parseEpgPrograms } from './parseEpgPrograms';
import { selectEpgChannelsMap, selectEpgData } from './selectors';

const at = (hour: number, minute = 0) => new Date(2026, 2, 10, hour, minute);
const seconds = (date: Date) => date.getTime() / 1000;
const aProgram = (channel_id: string, start: number, end: number): ContentMetadata => ({
  type: 'program',
  channel_id,
  air_time_start: seconds(at(start)),
  air_time_end: seconds(at(end)),
});

test('the guide covers five days before and after the given one', () => {
  const { startDay, endDay } = getDateParams(at(14));
  expect([startDay, endDay]).toEqual([new Date(2026, 2, 5), new Date(2026, 2, 15, 23, 59, 59, 999)]);
});

test('gaps between programmes are filled', () => {
  const first = aProgram('nrk', 6, 7);
  const second = aProgram('nrk', 8, 9);
  const others = [aProgram('gone', 6, 7), { ...first, type: 'movie' }];
  const rows = parseEpgPrograms([first, ...others, second], [{ id: 'nrk' }, { id: 'empty' }], at(0), at(24));
  const gap = (from: string, until: string, start: number, end: number) => ({
    id: `noInformation 2026-03-${from}-2026-03-${until}`,
    air_time_start: seconds(at(start)),
    air_time_end: seconds(at(end)),
  });
  expect(rows).toEqual({
    nrk: [
      gap('10T00:00', '10T06:00', 0, 6),
      first,
      gap('10T07:00', '10T08:00', 7, 8),
      second,
      gap('10T09:00', '11T00:00', 9, 24),
    ],
    empty: [],
  });
});

test('channels and their programmes load from the given sources', async () => {
  const routes = { Tv: { tv_channel_index: '/channels', programs: '/programs' } };
  const { dispatch, state, until, requestsTo } = startStore(routes, {
    '/channels': () => ({ body: { channels: [{ id: 'nrk' }, { id: 'tv2' }] } }),
    '/programs': () => ({ body: { items: [], totalCount: 0 } }),
  });
  const source = (method: string) => ({ Service: 'Tv', request: { method }, params: {} });
  dispatch(getEpg(source('tv_channel_index'), source('programs')));
  dispatch(getChannelsPrograms([{ id: 'nrk' }, { id: 'tv2' }], source('programs')));
  await until((current) => !!selectEpgData(current) && selectEpgChannelsMap(current).length > 0);
  expect(selectEpgChannelsMap(state())).toMatchObject([
    { startY: -0, endY: -50 },
    { startY: -50, endY: -100 },
  ]);
  expect(requestsTo('/programs')).toMatchObject([{ query: { channel_id: 'nrk,tv2' } }]);
  expect(Object.keys(selectEpgData(state()) ?? {})).toEqual(['nrk', 'tv2']);
});
