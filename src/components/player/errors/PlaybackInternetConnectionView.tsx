import { useEffect } from 'react';
import type { PageStyling } from 'src/config/types';
import { PN11 } from 'src/services/errors/playerErrors';
import { useNetInfoController } from 'src/services/navigation/useNetInfoController';
import { PlayerOverlayError } from './PlayerOverlayError';

interface PlaybackInternetConnectionViewProps {
  /** Pass it only while something plays: it is called for as long as it is given. */
  onConnectionLost?: () => void;
  onCancel: () => void;
  onAction: () => void;
  pageStyle: PageStyling;
}

/** Takes the place of the player's own errors while the device is offline. */
export function PlaybackInternetConnectionView({
  onConnectionLost,
  onCancel,
  onAction,
  pageStyle,
}: PlaybackInternetConnectionViewProps) {
  const { isConnected } = useNetInfoController();
  useEffect(() => {
    if (!isConnected) onConnectionLost?.();
  }, [isConnected, onConnectionLost]);

  if (isConnected) return null;
  return <PlayerOverlayError friendlyError={PN11} onCloseModal={onCancel} onAction={onAction} pageStyle={pageStyle} />;
}
