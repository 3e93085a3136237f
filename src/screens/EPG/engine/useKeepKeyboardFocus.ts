import { useRef } from 'react';

/**
 * Keeps the keyboard focus on the content of a cell, but removes the focus when the cell's component is reused for
 * another cell. `wrapper` decides which component is around the content.
 */
export function useKeepKeyboardFocus<Wrapper>(cellId: string, wrapper: Wrapper) {
  const hasFocus = useRef(false);
  const shown = useRef({ cellId, wrapper, key: 0 });
  const { key } = shown.current;
  if (shown.current.cellId !== cellId) {
    // If the focus stayed, the next press would open a programme that the user didn't choose. A new `key` remounts the
    // content without the focus.
    shown.current = { cellId, wrapper, key: hasFocus.current ? key + 1 : key };
    hasFocus.current = false;
  } else if (!hasFocus.current) {
    // Another wrapper remounts the content, which then loses the focus. So the wrapper stays while there is a focus.
    shown.current = { cellId, wrapper, key };
  }
  return {
    ...shown.current,
    noteFocus: (isThere: boolean) => {
      hasFocus.current = isThere;
    },
  };
}
