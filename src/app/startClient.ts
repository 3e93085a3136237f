import { configureReanimatedLogger, ReanimatedLogLevel } from 'react-native-reanimated';
import { fontFiles } from 'src/components/text/fontFiles';
import { loadFonts } from 'src/platform/fonts';
import { getLaunchTime } from 'src/platform/launchTime';
import { warn } from 'src/platform/logger';
import { prepareVideo } from 'src/platform/video';
import { prefetchAccount } from 'src/screens/Onboarding/bootstrap/prefetchStartUpData';
import { applyCachedTexts } from 'src/services/data-manager/texts';
import { switchLanguageWithTimeout } from 'src/services/locale/translationSetup';
import { withTimeout } from 'src/services/time/withTimeout';
import { loadLibraryCode } from 'src/store/config/openLibrary';
import { connectStore } from 'src/store/connectStore';
import { createClientStore } from 'src/store/createStore';
import type { Persistor } from 'src/store/persistence/createPersistor';
import { selectLanguage } from 'src/store/user/selectors';
import { loadLazyScreens } from './lazyScreens/loadLazyScreens';
import { recordStart } from './watchers/recordStart';

/** After this time, the first page is usually visible. Loading more code earlier would delay it. */
const START_UP_MS = 3000;

/**
 * The longest time that a start waits for the fonts. It only matters in browsers on a slow connection, which then start
 * with their own font. Phones load the fonts at once.
 */
const FONTS_TIMEOUT_MS = 500;

const after = (durationMs: number) => new Promise((resolve) => setTimeout(resolve, durationMs));

/** Creates and connects the store, and loads what the first screen needs. */
export function startClient(): Persistor {
  // The root component must not do this: Android can mount it again hours after the launch.
  getLaunchTime('AppLaunchTime', recordStart);
  configureReanimatedLogger({ level: ReanimatedLogLevel.error, strict: false });
  const fonts = loadFonts(fontFiles).catch((error) => warn('startClient', error));
  const { store, persistor } = createClientStore();
  connectStore(store);
  const restored = persistor.restored.then(async () => {
    prefetchAccount(store.getState());
    const language = selectLanguage(store.getState());
    await Promise.all([
      switchLanguageWithTimeout(language),
      withTimeout(applyCachedTexts(language)),
      Promise.race([fonts, after(FONTS_TIMEOUT_MS)]),
    ]);
  });
  // Every start soon needs the code of the configuration library, so load it now. A failure is ignored here: the code
  // is requested again when it is needed, and a failure is shown then.
  loadLibraryCode().catch(() => {});
  restored.then(loadTheRest).catch((error) => warn('startClient', error));
  return { restored };
}

/**
 * Loads the code of the lazy screens and of videos in the background. If the user opens such a screen earlier, the
 * screen loads its code itself.
 */
async function loadTheRest() {
  await after(START_UP_MS);
  await loadLazyScreens();
  prepareVideo();
}
