import { useEffect, useState, useSyncExternalStore } from 'react';
import { listeners } from 'src/platform/listeners';

let dialogs: readonly object[] = [];
const changes = listeners<void>();

function changeTo(next: readonly object[]) {
  dialogs = next;
  changes.tell();
}

/** Without a connection several callers draw the same dialog at once: only the first is to be seen. */
export function useIsFirstOfflineDialog(): boolean {
  const [self] = useState<object>(() => ({}));
  useEffect(() => {
    changeTo([...dialogs, self]);
    return () => changeTo(dialogs.filter((dialog) => dialog !== self));
  }, [self]);
  return useSyncExternalStore(changes.add, () => dialogs[0] === self);
}
