import { useEffect, useState } from 'react';
import { type CastMediaStatus, useCastSession } from 'src/platform/cast';

/** Returns the media and the volume of the connected receiver, as they were when the dialog opened. */
export function useReceiver(isShown: boolean) {
  const session = useCastSession();
  const [volume, setVolume] = useState(1);
  const [media, setMedia] = useState<CastMediaStatus | null>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the receiver may have changed while the dialog was hidden.
  useEffect(() => {
    let isCurrent = true;
    const ifCurrent =
      <Value>(set: (value: Value) => void) =>
      (value: Value) => {
        if (isCurrent) set(value);
      };
    session?.getVolume().then(ifCurrent(setVolume), () => {});
    if (session) session.client.getMediaStatus().then(ifCurrent(setMedia), () => {});
    else setMedia(null);
    return () => {
      isCurrent = false;
    };
  }, [session, isShown]);

  const changeVolume = (next: number) => {
    if (!session) return;
    setVolume(next);
    session.setVolume(next).catch(() => {});
  };
  return { session, media, volume, changeVolume };
}
