import { keyboardFocus } from 'src/platform/keyboardFocus';

/**
 * `screenListeners` for a stack. When the user returns to a screen, the element that had the keyboard focus gets it
 * back.
 */
export const restoreFocusListeners = ({ route }: { route: { key: string } }) => ({
  blur: () => keyboardFocus.save(route.key),
  focus: () => keyboardFocus.restore(route.key),
});
