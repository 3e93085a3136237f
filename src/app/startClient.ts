import { loadAsync } from 'expo-font';
import { configureReanimatedLogger, ReanimatedLogLevel } from 'react-native-reanimated';

import { fontFiles } from 'src/components/text/fontFiles';
import { switchLanguage } from 'src/services/locale/translationSetup';
import { warn } from 'src/store/core/logger';
import { bindStore } from 'src/store/core/store';
import { createClientStore } from 'src/store/createStore';
import type { Persistor } from 'src/store/persistence/createPersistor';
import { selectLanguage } from 'src/store/user/selectors';
import { loadLaterScreens } from './laterScreens/loadLaterScreens';

/** A phone has the faces at hand at once; over a slow connection the first texts show in the system's face. */
const LONGEST_WAIT_FOR_FONTS_MS = 500;

/** Creates what lives as long as the client and hands it to the layers that use it. */
export function startClient(): Persistor {
  configureReanimatedLogger({ level: ReanimatedLogLevel.error, strict: false });
  const fonts = loadAsync(fontFiles).catch((error) => warn('startClient', error));
  const { store, persistor } = createClientStore();
  bindStore(store);
  const texts = persistor.restored.then(() => switchLanguage(selectLanguage(store.getState())));
  const patience = new Promise<void>((resolve) => setTimeout(resolve, LONGEST_WAIT_FOR_FONTS_MS));
  const restored = Promise.all([texts, Promise.race([fonts, patience])]).then(() => undefined);
  // A screen that opens without them asks again and tells a failure.
  restored.then(loadLaterScreens).catch((error) => warn('startClient', error));
  return { restored };
}
