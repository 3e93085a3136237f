import { registerRootComponent } from 'expo';
import { AppRegistry, LogBox } from 'react-native';
import type { RegisterRoot } from './types';

/** What a development build is told of things that are meant so. It stays in the log; the boxes would cover the screen. */
if (__DEV__) {
  LogBox.ignoreLogs([
    // The menu has entries for other viewers, too, as the children's home.
    'was filtered out due to type PAGE',
    // A tab can open each page of the configuration, its own among them.
    'Found screens with the same name nested inside one another',
    // Params carry callbacks and icons, and nobody stores them.
    'Non-serializable values were found in the navigation state',
    // A link may name a menu entry that is no tab.
    "passed in the params couldn't be applied to the navigator",
  ]);
}

export const registerRoot: RegisterRoot = (name, root) => {
  AppRegistry.registerComponent(name, () => root);
  // The generated native projects start the component named "main".
  registerRootComponent(root);
};
