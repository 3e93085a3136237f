import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import type { RegisterRoot } from './types';

export const registerRoot: RegisterRoot = (name, root) => {
  AppRegistry.registerComponent(name, () => root);
  // The generated native projects start the component named "main".
  registerRootComponent(root);
};
