/** A channel's page has a row a day. The configuration marks each with "today-" and how many days back it lies. */
import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { subDays } from 'date-fns/subDays';
import type { AppModuleConfig } from 'src/config/types';
import { translate } from 'src/services/locale/translationSetup';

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

/** "Saturday 3 February", so many days ago. */
export function translateDay(days: number, nowMs = Date.now()): string {
  const date = subDays(nowMs, days);
  const weekday = translate(`DAY_NAME_FULL_${weekdays[date.getDay()]}` as string);
  return `${weekday} ${date.getDate()} ${translate(`MONTH_NAME_FULL_${months[date.getMonth()]}` as string)}`;
}

/** A marked title becomes its date. Any other stays, as it may be a text key. */
export function parseCatchupChannelTitle(title: string | undefined, nowMs = Date.now()): string | undefined {
  const days = daysBack(title);
  return days ? translateDay(Number(days), nowMs) : title;
}

/** The whole local day that the filters name, today up to now. Milliseconds since the epoch. */
export function parseFilterCatchupChannelTime(filters: readonly string[] | undefined, nowMs = Date.now()) {
  if (!filters) return {};
  const days = Number(filters.flatMap((filter) => daysBack(filter) ?? []).at(-1) ?? 0);
  const day = subDays(nowMs, days);
  // The back end's own days end in the last second's 99th millisecond.
  const endTs = days === 0 ? nowMs : endOfDay(day).setMilliseconds(99);
  return { startTs: startOfDay(day).getTime(), endTs };
}

/** Whether a row asks for a day, and so for a channel that the configuration can't name. */
export const isChannelDayRow = ({ datasource }: AppModuleConfig) => !!datasource?.params?.filter?.some(daysBack);

/** The configured row, asking for this channel's programmes of its day. */
export function channelDayRow(module: AppModuleConfig, channelId: string, nowMs = Date.now()): AppModuleConfig {
  const { startTs = 0, endTs = 0 } = parseFilterCatchupChannelTime(module.datasource?.params?.filter, nowMs);
  const filter = [`startTs[${startTs}]`, `endTs[${endTs}]`, `channelIds[${channelId}]`];
  const datasource = { ...module.datasource, params: { ...module.datasource?.params, filter } };
  return {
    ...module,
    title: parseCatchupChannelTitle(module.title, nowMs),
    datasource,
    multiDataSource: [{ id: 'unic_id_channles_multisource', dynamicDataSource: datasource }],
    collection: undefined,
  };
}
