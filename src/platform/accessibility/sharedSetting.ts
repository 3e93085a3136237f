import { useSyncExternalStore } from 'react';
import { createEmitter } from '../createEmitter';

/**
 * Returns a hook for a system setting that many elements use. They share one subscription, which starts with the first
 * element.
 */
export function sharedSetting(watch: (onChange: (isOn: boolean) => void) => void): () => boolean {
  const changes = createEmitter<void>();
  let isOn = false;
  let isWatched = false;

  function onChange(next: boolean) {
    if (next === isOn) return;
    isOn = next;
    changes.emit();
  }

  function subscribe(listener: () => void) {
    if (!isWatched) watch(onChange);
    isWatched = true;
    return changes.subscribe(listener);
  }

  const current = () => isOn;
  return () => useSyncExternalStore(subscribe, current, current);
}
