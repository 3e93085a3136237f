import { isProgramMetadata } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';

/**
 * Returns the duration in seconds. For a live stream, this is the length of the programme, and not that of the stream.
 * For a recorded programme, it comes from the guide until the video has loaded.
 */
export function embeddedDuration(item: ContentMetadata, isLive: boolean, loadedDuration?: number): number {
  const { run_length = 0, air_time_start, air_time_end } = item;
  if (loadedDuration !== undefined) return isLive ? run_length : Math.floor(loadedDuration) || run_length;
  if (!isLive && isProgramMetadata(item) && air_time_start && air_time_end) return air_time_end - air_time_start;
  return 0;
}
