import { useEffect, useState, useSyncExternalStore } from 'react';
import { listeners } from 'src/platform/listeners';

let dialogs: readonly object[] = [];
const changes = listeners<void>();

function changeTo(next: readonly object[]) {
  dialogs = next;
  changes.tell();
}

/**
 * Without a connection, several callers render the same dialog at once. Returns true for the first of them, the only
 * one that may be visible.
 */
export function useIsFirstOfflineDialog(): boolean {
  const [self] = useState<object>(() => ({}));
  useEffect(() => {
    changeTo([...dialogs, self]);
    return () => changeTo(dialogs.filter((dialog) => dialog !== self));
  }, [self]);
  return useSyncExternalStore(changes.add, () => dialogs[0] === self);
}
