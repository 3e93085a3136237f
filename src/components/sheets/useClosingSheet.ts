import type BottomSheet from '@gorhom/bottom-sheet';
import { useCallback, useRef } from 'react';
import { useStableCallback } from 'src/platform/react/useStableCallback';

/**
 * For a bottom sheet that is rendered only while it is open. `onOpened` is called when it has opened, `onClose` when it
 * has closed.
 */
export function useClosingSheet(onClose: () => void, onOpened: () => void) {
  const sheet = useRef<BottomSheet>(null);
  const isOpen = useRef(false);
  // A sheet that is still opening ignores `forceClose`. In that case, `onClose` removes it at once.
  const close = useCallback(() => (isOpen.current ? sheet.current?.forceClose() : onClose()), [onClose]);
  // When the sheet has opened, the library calls the `onChange` of the render in which it began to open.
  const opened = useStableCallback(onOpened);
  const onChange = (index: number) => {
    const hasJustOpened = index >= 0 && !isOpen.current;
    isOpen.current = index >= 0;
    if (hasJustOpened) opened();
  };
  return { sheet, close, onChange };
}
