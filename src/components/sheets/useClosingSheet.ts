import type BottomSheet from '@gorhom/bottom-sheet';
import { useCallback, useRef } from 'react';

/**
 * For a bottom sheet that is rendered only while it is open. `onRisen` is called when it has opened, `onClose` when it
 * has closed.
 */
export function useClosingSheet(onClose: () => void, onRisen: () => void) {
  const sheet = useRef<BottomSheet>(null);
  const hasRisen = useRef(false);
  // A sheet that is still opening ignores `forceClose`. In that case, `onClose` removes it at once.
  const close = useCallback(() => (hasRisen.current ? sheet.current?.forceClose() : onClose()), [onClose]);
  const onChange = (index: number) => {
    const hasJustRisen = index >= 0 && !hasRisen.current;
    hasRisen.current = index >= 0;
    if (hasJustRisen) onRisen();
  };
  return { sheet, close, onChange };
}
