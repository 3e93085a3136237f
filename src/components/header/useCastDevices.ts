import { useEffect, useState } from 'react';
import { type CastDevice, cast } from 'src/platform/cast';

/** The receivers found so far, as long as the caller is shown. */
export function useCastDevices(): CastDevice[] {
  const [devices, setDevices] = useState<CastDevice[]>([]);
  useEffect(() => {
    let isUpdated = false;
    const stopListening = cast.onDevicesUpdated((found) => {
      isUpdated = true;
      setDevices(found);
    });
    // An answer that is overtaken by an update is the older list.
    cast.getDevices().then(
      (found) => {
        if (!isUpdated && found.length > 0) setDevices(found);
      },
      () => {},
    );
    return () => {
      isUpdated = true;
      stopListening();
    };
  }, []);
  return devices;
}
