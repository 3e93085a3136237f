import { useRef } from 'react';

/**
 * Keeps what stands around a cell's content while the keyboard's focus is in it: built anew, the content would lose the
 * focus. A component that is filled with another cell gives it up by another `key`, or the next press would open a
 * programme that nobody went to.
 */
export function useKeyboardHold<Surroundings>(cellId: string, surroundings: Surroundings) {
  const hasFocus = useRef(false);
  const shown = useRef({ cellId, surroundings, key: 0 });
  const { key } = shown.current;
  if (shown.current.cellId !== cellId) {
    shown.current = { cellId, surroundings, key: hasFocus.current ? key + 1 : key };
    hasFocus.current = false;
  } else if (!hasFocus.current) shown.current = { cellId, surroundings, key };
  return {
    ...shown.current,
    noteFocus: (isThere: boolean) => {
      hasFocus.current = isThere;
    },
  };
}
