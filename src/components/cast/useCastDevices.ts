import { useEffect, useState } from 'react';
import { type CastDevice, cast } from 'src/platform/cast';

/**
 * Returns the cast receivers found so far. The list is requested again when `refreshKey` changes, in case an update was
 * missed.
 */
export function useCastDevices(refreshKey?: unknown): CastDevice[] {
  const [devices, setDevices] = useState<CastDevice[]>([]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `refreshKey` only says when to request the list again.
  useEffect(() => {
    let isUpdated = false;
    const stopListening = cast.onDevicesUpdated((found) => {
      isUpdated = true;
      setDevices(found);
    });
    // If an update has arrived before this response, the response is out of date and is ignored.
    cast.getDevices().then(
      (found) => {
        // If the old and the new list are empty, the old one stays: a new object would render every header again.
        if (!isUpdated) setDevices((known) => (found.length + known.length > 0 ? found : known));
      },
      () => {},
    );
    return () => {
      isUpdated = true;
      stopListening();
    };
  }, [refreshKey]);
  return devices;
}
