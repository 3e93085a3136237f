import { useEffect, useRef } from 'react';
import { type CastDevice, cast, useCastSession, useCastState } from 'src/platform/cast';

const RECONNECT_MS = 300;

/**
 * Reconnects to the last receiver when the network returns. Call the returned function when the user has disconnected,
 * so that the app doesn't reconnect.
 */
export function useCastReconnection(isConnected: boolean | null): () => void {
  const state = useCastState();
  const session = useCastSession();
  const lastDevice = useRef<CastDevice>(undefined);
  const wasConnected = useRef(isConnected);

  useEffect(() => {
    if (state === 'CONNECTED' && session) lastDevice.current = session.device;
  }, [state, session]);

  useEffect(() => {
    const isBack = isConnected && wasConnected.current === false;
    wasConnected.current = isConnected;
    if (!isBack) return;
    const timer = setTimeout(() => {
      // After a short interruption, the old session may still exist. Then the app must not start a new one.
      if (lastDevice.current && !cast.getCurrentSession()) {
        cast.startSession(lastDevice.current.deviceId).catch(() => {});
      }
    }, RECONNECT_MS);
    return () => clearTimeout(timer);
  }, [isConnected]);

  return () => {
    lastDevice.current = undefined;
  };
}
