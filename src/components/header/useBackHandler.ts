import { useEffect } from 'react';
import { onHardwareBack } from 'src/platform/hardwareBack';

/** Calls `handler` when the hardware back key is pressed. `handler` returns whether it has handled the press. */
export function useBackHandler(handler: () => boolean) {
  useEffect(() => onHardwareBack(handler), [handler]);
}
