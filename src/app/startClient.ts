import { configureReanimatedLogger, ReanimatedLogLevel } from 'react-native-reanimated';

import { bindStore } from 'src/store/core/store';
import { createClientStore } from 'src/store/createStore';
import { selectLanguage } from 'src/store/user/selectors';
import { switchLanguage } from 'src/services/locale/translationSetup';
import type { Persistor } from 'src/store/persistence/createPersistor';

/** Creates what lives as long as the client and hands it to the layers that use it. */
export function startClient(): Persistor {
  configureReanimatedLogger({ level: ReanimatedLogLevel.error, strict: false });
  const { store, persistor } = createClientStore();
  bindStore(store);
  return { restored: persistor.restored.then(() => switchLanguage(selectLanguage(store.getState()))) };
}
