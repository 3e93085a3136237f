/** Functions for the time of an item's broadcast. `air_time_start` and `air_time_end` are seconds since the epoch. */
import { subDays } from 'date-fns/subDays';
import { MetadataTypes } from './enumerations';
import type { ContentMetadata } from './types';

export type Aired = Pick<ContentMetadata, 'air_time_start' | 'air_time_end'>;

const CATCHUP_DAYS = 7;

/** Whether an item is being broadcast at the given time. False at the exact start and the exact end. */
export function isOnAir({ air_time_start: start, air_time_end: end }: Aired, nowMs: number): boolean {
  return !!start && !!end && start * 1000 < nowMs && nowMs < end * 1000;
}

export const isLive = (item: Aired) => isOnAir(item, Date.now());
export const isLiveContent = isLive;

export const isFuture = ({ air_time_start: start }: Aired) => !!start && start * 1000 > Date.now();
export const isPast = ({ air_time_end: end }: Aired) => !!end && end * 1000 < Date.now();

/**
 * Whether a programme can be watched as catch-up, which is possible until seven days after its end. Only that limit is
 * checked, so the result is already true before and during the broadcast.
 */
export function isCatchup({ catchup, air_time_end: end }: ContentMetadata): boolean {
  return !!catchup && !!end && end * 1000 >= subDays(Date.now(), CATCHUP_DAYS).getTime();
}

export const isSelectedProgramPlayingNow = (item: ContentMetadata) =>
  item.type === MetadataTypes.PROGRAM && isLive(item);

/**
 * An id for a single broadcast. The `id` of an item is the same for all broadcasts of a programme. Nothing in the
 * client calls this function.
 */
export const createProgramUniqueId = (item: ContentMetadata) => `${item.id}-${item.air_time_start}`;

/**
 * The length of an item's broadcast in seconds, or 0 if its start or end isn't known. Nothing in the client calls this
 * function.
 */
export const getCatchupDuration = ({ air_time_start: start, air_time_end: end }: Aired) =>
  start && end ? end - start : 0;
