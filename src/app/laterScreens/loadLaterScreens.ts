import { listeners } from 'src/platform/listeners';
import { loadedInTime } from 'src/platform/loadedInTime';

let loaded: typeof import('./laterScreens').laterScreens | undefined;
const loadEnd = listeners<void>();

export const loadedScreens = () => loaded;

export const onScreensLoaded = loadEnd.add;

export async function loadLaterScreens(): Promise<void> {
  loaded = (await loadedInTime(import('./laterScreens'))).laterScreens;
  loadEnd.tell();
}
