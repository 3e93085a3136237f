import { MetadataTypes } from '../content/enumerations';
import type { ContentMetadata } from '../content/types';

const LIVE_TYPES: readonly (string | undefined)[] = [MetadataTypes.TV_CHANNEL, MetadataTypes.TV_NOW_NEXT];

/**
 * Whether an item plays as live television. This includes every programme that has not ended, even a future one. With
 * any truthy value as `force`, the result is always true. Pass one if the viewer has chosen the item as live.
 */
export function checkIsLive(item: ContentMetadata | undefined, force?: unknown, nowMs = Date.now()): boolean {
  const endsLater = (airTimeEnd = 0) => airTimeEnd * 1000 > nowMs;
  return (
    endsLater(item?.now?.air_time_end) || endsLater(item?.air_time_end) || LIVE_TYPES.includes(item?.type) || !!force
  );
}
