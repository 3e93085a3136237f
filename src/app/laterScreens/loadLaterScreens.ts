import { loadedInTime } from 'src/platform/loadedInTime';
import { prepareVideo } from 'src/platform/video';

let loaded: typeof import('./laterScreens').laterScreens | undefined;

export const loadedScreens = () => loaded;

export async function loadLaterScreens(): Promise<void> {
  loaded = (await loadedInTime(import('./laterScreens'))).laterScreens;
  // Most of them lead to a video.
  prepareVideo();
}
