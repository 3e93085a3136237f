import { useSyncExternalStore } from 'react';
import { refreshTimes } from './refreshTimes';

/**
 * Returns a text that depends on the current time, such as "Tomorrow 17:05". Without this, a component that stays
 * mounted would still say "Tomorrow" the next day, because nothing renders it again.
 */
export const useTimeText = (getText: () => string): string => useSyncExternalStore(refreshTimes.subscribe, getText);
