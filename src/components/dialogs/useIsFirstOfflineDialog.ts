import { useEffect, useState, useSyncExternalStore } from 'react';
import { createEmitter } from 'src/platform/createEmitter';

let dialogs: readonly object[] = [];
const changes = createEmitter<void>();

function changeTo(next: readonly object[]) {
  dialogs = next;
  changes.emit();
}

/**
 * Returns whether the calling dialog is the first one about the missing connection. Several components render this
 * dialog at once, and only the first one may be visible.
 */
export function useIsFirstOfflineDialog(): boolean {
  const [self] = useState<object>(() => ({}));
  useEffect(() => {
    changeTo([...dialogs, self]);
    return () => changeTo(dialogs.filter((dialog) => dialog !== self));
  }, [self]);
  return useSyncExternalStore(changes.subscribe, () => dialogs[0] === self);
}
