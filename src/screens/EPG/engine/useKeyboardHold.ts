import { useRef } from 'react';

/**
 * Keeps the keyboard focus on the content of a cell. `surroundings` decides which component contains the content. If
 * that component changed, the content would remount and lose the focus. So while the content has the focus, the hook
 * returns the earlier `surroundings`. If the cell's component is reused for another cell, the hook returns a new `key`,
 * which removes the focus on purpose. Otherwise the next press would open a programme that the user didn't choose.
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
