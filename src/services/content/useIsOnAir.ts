import { useIsLive } from 'src/services/time/useIsLive';
import type { Aired } from './airTimes';

/** Whether an item is being broadcast. The component renders again when the broadcast begins and when it ends. */
export const useIsOnAir = ({ air_time_start: start, air_time_end: end }: Aired = {}): boolean =>
  // At its exact start, an item isn't on air yet, so this adds a millisecond.
  useIsLive(start && start * 1000 + 1, end && end * 1000);
