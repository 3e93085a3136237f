import { useRef } from 'react';

/**
 * Keeps the keyboard focus on the content of a cell. When `surroundings` changes, the cell wraps its content in another
 * component. The content would remount and lose the focus, so the hook returns the earlier `surroundings` as long as
 * the content has the focus. If the cell's component is reused for another cell, the focus must be removed, because the
 * next press would open a programme that the user didn't choose. For this, the hook returns a new `key`, which remounts
 * the content.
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
