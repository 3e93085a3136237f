/** A channel's page has a row a day. The configuration marks each with "today-" and how many days back it lies. */
import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { subDays } from 'date-fns/subDays';
import type { AppModuleConfig } from 'src/config/types';

const DAY_MARKER = /today-(\d+)/;

const weekdays = ['SUNDAY', 'MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY'];
const months = [
  'JANUARY',
  'FEBRUARY',
  'MARCH',
  'APRIL',
  'MAY',
  'JUNE',
  'JULY',
  'AUGUST',
  'SEPTEMBER',
  'OCTOBER',
  'NOVEMBER',
  'DECEMBER',
];

const daysBack = (text = '') => DAY_MARKER.exec(text)?.[1];

/** "Saturday 3 February"; a title without a marker stays as it is. */
export function channelDayTitle(title: string | undefined, nowMs: number, translate: (key: string) => string) {
  const days = daysBack(title);
  if (!days) return title;
  const date = subDays(nowMs, Number(days));
  const weekday = translate(`DAY_NAME_FULL_${weekdays[date.getDay()]}`);
  return `${weekday} ${date.getDate()} ${translate(`MONTH_NAME_FULL_${months[date.getMonth()]}`)}`;
}

/** The configured row, asking for this channel's programmes of its day. */
export function channelDayRow(
  module: AppModuleConfig,
  channelId: string,
  nowMs: number,
  translate: (key: string) => string,
): AppModuleConfig {
  const markers = module.datasource?.params?.filter?.flatMap((text) => daysBack(text) ?? []);
  const days = Number(markers?.at(-1) ?? 0);
  const day = subDays(nowMs, days);
  const endTs = days === 0 ? nowMs : endOfDay(day).getTime();
  const filter = [`startTs[${startOfDay(day).getTime()}]`, `endTs[${endTs}]`, `channelIds[${channelId}]`];
  return {
    ...module,
    title: channelDayTitle(module.title, nowMs, translate),
    datasource: { ...module.datasource, params: { ...module.datasource?.params, filter } },
    multiDataSource: undefined,
    collection: undefined,
  };
}
