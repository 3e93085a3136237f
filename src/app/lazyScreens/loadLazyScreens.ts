import { createEmitter } from 'src/platform/createEmitter';
import { importWithTimeout } from 'src/platform/importWithTimeout';

let loaded: typeof import('./lazyScreens').lazyScreens | undefined;
const loadEnd = createEmitter<void>();

export const loadedScreens = () => loaded;

export const onScreensLoaded = loadEnd.subscribe;

export async function loadLazyScreens(): Promise<void> {
  loaded = (await importWithTimeout(import('./lazyScreens'))).lazyScreens;
  loadEnd.emit();
}
