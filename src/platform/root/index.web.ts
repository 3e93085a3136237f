import { AppRegistry } from 'react-native';
import { enableScreens } from 'react-native-screens';
import { ignoreStrayPresses } from './ignoreStrayPresses';
import { keepCutOffStill } from './keepCutOffStill';
import { pressChoicesBySpace } from './pressChoicesBySpace';
import { revealFocused } from './revealFocused';
import type { RegisterRoot } from './types';

// Turns on `react-native-screens`, which is off by default in browsers. Without it, the keyboard and screen readers
// could reach hidden tabs.
enableScreens();
ignoreStrayPresses();
pressChoicesBySpace();
revealFocused();
keepCutOffStill();

export const registerRoot: RegisterRoot = (name, root) => {
  AppRegistry.registerComponent(name, () => root);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
};
