import { useSyncExternalStore } from 'react';

/**
 * Returns a hook for a system setting that many elements use. They share one subscription, which starts with the first
 * element.
 */
export function sharedSetting(watch: (onChange: (isOn: boolean) => void) => void): () => boolean {
  const listeners = new Set<() => void>();
  let isOn = false;
  let isWatched = false;

  function onChange(next: boolean) {
    if (next === isOn) return;
    isOn = next;
    for (const listener of listeners) listener();
  }

  function subscribe(listener: () => void) {
    listeners.add(listener);
    if (!isWatched) watch(onChange);
    isWatched = true;
    return () => void listeners.delete(listener);
  }

  const current = () => isOn;
  return () => useSyncExternalStore(subscribe, current, current);
}
