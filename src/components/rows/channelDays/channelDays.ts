/**
 * A channel's page has one row per day. In the configuration, the title and the filters of such a row contain "today-"
 * and the number of days back.
 */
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

/** Returns the date that was `days` days ago as a text, for example "Saturday 3 February". */
export function translateDay(days: number, nowMs = Date.now()): string {
  const date = subDays(nowMs, days);
  const weekday = translate(`DAY_NAME_FULL_${weekdays[date.getDay()]}` as string);
  return `${weekday} ${date.getDate()} ${translate(`MONTH_NAME_FULL_${months[date.getMonth()]}` as string)}`;
}

/** Replaces a title such as "today-1" by the date. Any other title stays as it is, because it may be a text key. */
export function parseCatchupChannelTitle(title: string | undefined, nowMs = Date.now()): string | undefined {
  const days = daysBack(title);
  return days ? translateDay(Number(days), nowMs) : title;
}

/**
 * Returns the start and end of the local day that the filters name, in milliseconds since the epoch. For today, the end
 * is the current time.
 */
export function parseFilterCatchupChannelTime(filters: readonly string[] | undefined, nowMs = Date.now()) {
  if (!filters) return {};
  const days = Number(filters.flatMap((filter) => daysBack(filter) ?? []).at(-1) ?? 0);
  const day = subDays(nowMs, days);
  // In the back end, a day ends at 23:59:59.099.
  const endTs = days === 0 ? nowMs : endOfDay(day).setMilliseconds(99);
  return { startTs: startOfDay(day).getTime(), endTs };
}

/**
 * Whether a row shows one day of a channel. The configured row is the same for all channels, so `channelDayRow` adds
 * the id of the channel.
 */
export const isChannelDayRow = ({ datasource }: AppModuleConfig) => !!datasource?.params?.filter?.some(daysBack);

/** Returns the configured row with the channel and the times of its day filled in. */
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
