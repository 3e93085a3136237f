import { useRef } from 'react';

/**
 * Keeps the keyboard focus on the content of a cell, but removes the focus when the cell's component is reused for
 * another cell. A change of `surroundings` remounts the content, which then loses the focus. So the hook returns the
 * earlier `surroundings` as long as the content has the focus. After a reuse, the next press would open a programme
 * that the user didn't choose. So the hook returns a new `key`, which remounts the content without the focus.
 */
export function useKeepKeyboardFocus<Surroundings>(cellId: string, surroundings: Surroundings) {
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
