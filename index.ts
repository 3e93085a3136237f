// The order counts. Expo's start-up code goes first: without it a browser cannot load what `import()` asks for.
import 'expo';
// Then the texts, since everything set up after them may ask for one.
import 'src/services/locale/translationSetup';
// The platform's splash has to be held before the first view is drawn.
import 'src/platform/bootSplash';

import { createElement } from 'react';

import { App } from 'src/app/App';
import { startClient } from 'src/app/startClient';
import { registerRoot } from 'src/platform/root';
import { initNewRelic } from 'src/tracking/monitoring/initNewRelic';

// Before the client starts, so that an error in its start is recorded, too.
initNewRelic();
const persistor = startClient();
registerRoot('QlrRN', () => createElement(App, { persistor }));
