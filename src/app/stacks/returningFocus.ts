import { keyboardFocus } from 'src/platform/keyboardFocus';

/** The `screenListeners` of a stack whose screens get the keyboard's focus back where they had it. */
export const returningFocus = ({ route }: { route: { key: string } }) => ({
  blur: () => keyboardFocus.leave(route.key),
  focus: () => keyboardFocus.comeBack(route.key),
});
