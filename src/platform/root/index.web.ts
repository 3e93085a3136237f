import { AppRegistry } from 'react-native';
import { enableScreens } from 'react-native-screens';
import { activateChoicesWithSpace } from './activateChoicesWithSpace';
import { ignoreDraggedTiles } from './ignoreDraggedTiles';
import { ignoreGhostClicks } from './ignoreGhostClicks';
import { preventHiddenScroll } from './preventHiddenScroll';
import { scrollFocusedIntoView } from './scrollFocusedIntoView';
import type { RegisterRoot } from './types';

// Turns on `react-native-screens`, which is off by default in browsers. Without it, the keyboard and screen readers
// could reach hidden tabs.
enableScreens();
ignoreGhostClicks();
ignoreDraggedTiles();
activateChoicesWithSpace();
scrollFocusedIntoView();
preventHiddenScroll();

export const registerRoot: RegisterRoot = (name, root) => {
  AppRegistry.registerComponent(name, () => root);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
};
