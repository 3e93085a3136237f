import { useRef } from 'react';

/**
 * Keeps the keyboard focus on the content of a cell. `surroundings` decides which component contains the content. While
 * the content has the focus, the hook returns the earlier value, because the content would remount in another component
 * and lose the focus. If the cell's component is reused for another cell, a new `key` removes the focus on purpose.
 * Otherwise the next press would open a programme that the user didn't choose.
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
