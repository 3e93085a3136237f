import { registerRootComponent } from 'expo';
import { AppRegistry, LogBox } from 'react-native';
import type { RegisterRoot } from './types';

/**
 * These warnings are about things that we do on purpose. They stay in the log, but React Native's warning boxes would
 * cover the screen.
 */
if (__DEV__) {
  LogBox.ignoreLogs([
    // The menu also has entries for other viewers, such as the home page for children.
    'was filtered out due to type PAGE',
    // A tab can open any page of the configuration, including the tab's own.
    'Found screens with the same name nested inside one another',
    // Navigation params contain callbacks and icons. That is safe, because we never store the navigation state.
    'Non-serializable values were found in the navigation state',
    // A link may name a menu entry that isn't a tab.
    "passed in the params couldn't be applied to the navigator",
  ]);
}

export const registerRoot: RegisterRoot = (name, root) => {
  AppRegistry.registerComponent(name, () => root);
  // This registers the component again, with the name "main". The generated native projects start the component of that
  // name.
  registerRootComponent(root);
};
