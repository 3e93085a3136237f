import type { AppModuleConfig } from 'src/config/types';
import { channelDayRow, channelDayTitle } from './channelDays';

const translate = (key: string) => key;
const at = (text: string) => new Date(text).getTime();
const now = at('2026-03-01T14:30:00');

const dayRow = (marker: string): AppModuleConfig => ({
  id: 'day',
  module: 'STRIPE',
  type: 'LANDSCAPE_M',
  title: marker,
  datasource: {
    request: { method: 'catchupxdaysago' },
    params: { size: 100, filter: [`air_time_start[:${marker}d]`] },
  },
});

test("a day's row asks for the whole local day, and today's for what has been so far", () => {
  const filterOf = (marker: string) => channelDayRow(dayRow(marker), '7', now, translate).datasource?.params?.filter;
  expect(filterOf('today-0')).toEqual([`startTs[${at('2026-03-01T00:00:00')}]`, `endTs[${now}]`, 'channelIds[7]']);
  expect(filterOf('today-2')).toEqual([
    `startTs[${at('2026-02-27T00:00:00')}]`,
    `endTs[${at('2026-02-27T23:59:59.999')}]`,
    'channelIds[7]',
  ]);
});

test('a marked title becomes the date, and any other stays', () => {
  expect(channelDayTitle('today-1', now, translate)).toBe('DAY_NAME_FULL_SATURDAY 28 MONTH_NAME_FULL_FEBRUARY');
  expect(channelDayTitle('DAY_NAME_YESTERDAY', now, translate)).toBe('DAY_NAME_YESTERDAY');
});
