import type { AppModuleConfig } from 'src/config/types';
import { channelDayRow, parseCatchupChannelTitle, parseFilterCatchupChannelTime } from './channelDays';

const at = (text: string) => new Date(text).getTime();
const now = at('2026-03-01T14:30:00');

test.each([
  ['today up to now', ['air_time_start[:today-0d]'], at('2026-03-01T00:00:00'), now],
  ['a whole day of the month before', ['x[:today-2d]'], at('2026-02-27T00:00:00'), at('2026-02-27T23:59:59.099')],
  [
    'the day of the last marker',
    ['x[today-1]', 'y[today-3]'],
    at('2026-02-26T00:00:00'),
    at('2026-02-26T23:59:59.099'),
  ],
  ['today without a marker', ['genre[news]'], at('2026-03-01T00:00:00'), now],
  ['nothing without filters', undefined, undefined, undefined],
])('the filters name %s', (_, filters, startTs, endTs) => {
  expect(parseFilterCatchupChannelTime(filters, now)).toEqual(startTs ? { startTs, endTs } : {});
});

test('a marked title becomes the date, and any other stays', () => {
  expect(parseCatchupChannelTitle('today-1', now)).toBe('Saturday 28 February');
  expect(parseCatchupChannelTitle('DAY_NAME_YESTERDAY', now)).toBe('DAY_NAME_YESTERDAY');
});

test("a day's row requests only this channel's programmes", () => {
  const module: AppModuleConfig = {
    id: 'day',
    module: 'STRIPE',
    type: 'LANDSCAPE_M',
    datasource: { request: { method: 'catchupxdaysago' }, params: { size: 100, filter: ['x[today-0]'] } },
  };
  const { datasource, multiDataSource } = channelDayRow(module, '7', now);
  expect(datasource).toEqual({
    request: { method: 'catchupxdaysago' },
    params: { size: 100, filter: [`startTs[${at('2026-03-01T00:00:00')}]`, `endTs[${now}]`, 'channelIds[7]'] },
  });
  expect(multiDataSource?.[0]?.dynamicDataSource).toBe(datasource);
});
