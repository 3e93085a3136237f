import { useEffect } from 'react';
import { onHardwareBack } from 'src/platform/hardwareBack';

/** Gives the handler the presses of the hardware back key; it answers whether it has dealt with the press. */
export function useBackHandler(handler: () => boolean) {
  useEffect(() => onHardwareBack(handler), [handler]);
}
