import type BottomSheet from '@gorhom/bottom-sheet';
import { useCallback, useRef } from 'react';

/** For a sheet that is there only while it is open. `onRisen` is called once it stands, `onClose` once it has gone. */
export function useClosingSheet(onClose: () => void, onRisen: () => void) {
  const sheet = useRef<BottomSheet>(null);
  const hasRisen = useRef(false);
  // While it rises a sheet takes no order to sink, and would then stand open.
  const close = useCallback(() => (hasRisen.current ? sheet.current?.forceClose() : onClose()), [onClose]);
  const onChange = (index: number) => {
    const hasJustRisen = index >= 0 && !hasRisen.current;
    hasRisen.current = index >= 0;
    if (hasJustRisen) onRisen();
  };
  return { sheet, close, onChange };
}
