import { loadedInTime } from 'src/platform/loadedInTime';

let loaded: typeof import('./laterScreens').laterScreens | undefined;
const listeners = new Set<() => void>();

export const loadedScreens = () => loaded;

export function onScreensLoaded(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export async function loadLaterScreens(): Promise<void> {
  loaded = (await loadedInTime(import('./laterScreens'))).laterScreens;
  for (const listener of listeners) listener();
}
