import { AppRegistry } from 'react-native';
import { enableScreens } from 'react-native-screens';
import { ignoreStrayPresses } from './ignoreStrayPresses';
import { keepCutOffStill } from './keepCutOffStill';
import { pressChoicesBySpace } from './pressChoicesBySpace';
import { revealFocused } from './revealFocused';
import type { RegisterRoot } from './types';

// Browsers leave it off; then hidden tabs stay within reach of the keyboard and of screen readers.
enableScreens();
ignoreStrayPresses();
pressChoicesBySpace();
revealFocused();
keepCutOffStill();

export const registerRoot: RegisterRoot = (name, root) => {
  AppRegistry.registerComponent(name, () => root);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
};
