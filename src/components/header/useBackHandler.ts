import { useEffect } from 'react';
import { onHardwareBack } from 'src/platform/hardwareBack';

/** Calls the handler when the hardware back key is pressed. It returns whether it has handled the press. */
export function useBackHandler(handler: () => boolean) {
  useEffect(() => onHardwareBack(handler), [handler]);
}
