import { useEffect, useState } from 'react';
import { type CastDevice, cast } from 'src/platform/cast';

/** The receivers found so far, as long as the caller is shown. A change of `occasion` asks for them anew. */
export function useCastDevices(occasion?: unknown): CastDevice[] {
  const [devices, setDevices] = useState<CastDevice[]>([]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the news of a receiver may have been missed.
  useEffect(() => {
    let isUpdated = false;
    const stopListening = cast.onDevicesUpdated((found) => {
      isUpdated = true;
      setDevices(found);
    });
    // An answer that is overtaken by an update is the older list.
    cast.getDevices().then(
      (found) => {
        // One empty list in place of another would draw every header again.
        if (!isUpdated) setDevices((known) => (found.length + known.length > 0 ? found : known));
      },
      () => {},
    );
    return () => {
      isUpdated = true;
      stopListening();
    };
  }, [occasion]);
  return devices;
}
