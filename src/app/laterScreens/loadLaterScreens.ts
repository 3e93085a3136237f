import { loadedInTime } from 'src/platform/loadedInTime';

let loaded: typeof import('./laterScreens').laterScreens | undefined;

export const loadedScreens = () => loaded;

export async function loadLaterScreens(): Promise<void> {
  loaded = (await loadedInTime(import('./laterScreens'))).laterScreens;
}
