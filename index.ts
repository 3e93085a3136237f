// The order of these imports matters. Expo's start-up code must come first: without it, a browser can't load files with
// `import()`.
import 'expo';
// The texts come second, because all modules after them may need a text.
import 'src/services/locale/translationSetup';
// This keeps the splash screen open, and must run before the first view renders.
import 'src/platform/bootSplash';

import { createElement } from 'react';

import { App } from 'src/app/App';
import { startClient } from 'src/app/startClient';
import { registerRoot } from 'src/platform/root';
import { initNewRelic } from 'src/tracking/monitoring/initNewRelic';

// This runs before the client starts, so that errors during the start are recorded, too.
initNewRelic();
const persistor = startClient();
registerRoot('QlrRN', () => createElement(App, { persistor }));
