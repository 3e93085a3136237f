import { configureReanimatedLogger, ReanimatedLogLevel } from 'react-native-reanimated';
import { fontFiles } from 'src/components/text/fontFiles';
import { loadFonts } from 'src/platform/fonts';
import { warn } from 'src/platform/logger';
import { prepareVideo } from 'src/platform/video';
import { askForAccount } from 'src/screens/Onboarding/bootstrap/askEarly';
import { layLastTexts } from 'src/services/data-manager/texts';
import { switchLanguageInTime } from 'src/services/locale/translationSetup';
import { soon } from 'src/services/time/soon';
import { loadLibraryCode } from 'src/store/config/openLibrary';
import { connectStore } from 'src/store/connectStore';
import { createClientStore } from 'src/store/createStore';
import type { Persistor } from 'src/store/persistence/createPersistor';
import { selectLanguage } from 'src/store/user/selectors';
import { loadLaterScreens } from './laterScreens/loadLaterScreens';

/** In this time the first page stands: more code to load and run would hold it up. */
const START_UP_MS = 3000;

/** Phones load the fonts at once. On a slow connection a browser shows its own font first. */
const LONGEST_WAIT_FOR_FONTS_MS = 500;

const after = (durationMs: number) => new Promise((resolve) => setTimeout(resolve, durationMs));

/** Creates what lives as long as the client and hands it to the layers that use it. */
export function startClient(): Persistor {
  configureReanimatedLogger({ level: ReanimatedLogLevel.error, strict: false });
  const fonts = loadFonts(fontFiles).catch((error) => warn('startClient', error));
  const { store, persistor } = createClientStore();
  connectStore(store);
  const restored = persistor.restored.then(async () => {
    askForAccount(store.getState());
    const language = selectLanguage(store.getState());
    await Promise.all([
      switchLanguageInTime(language),
      soon(layLastTexts(language)),
      Promise.race([fonts, after(LONGEST_WAIT_FOR_FONTS_MS)]),
    ]);
  });
  // Every start needs it after a few requests. A failure shows there.
  loadLibraryCode().catch(() => {});
  restored.then(loadTheRest).catch((error) => warn('startClient', error));
  return { restored };
}

/** Whoever needs a later screen or a video before that loads it at once, and shows a failure. */
async function loadTheRest() {
  await after(START_UP_MS);
  await loadLaterScreens();
  prepareVideo();
}
