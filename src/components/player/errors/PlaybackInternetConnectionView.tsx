import { useEffect } from 'react';
import type { PageStyling } from 'src/config/types';
import { PN11 } from 'src/services/errors/playerErrors';
import { useNetInfoController } from 'src/services/navigation/useNetInfoController';
import { PlayerOverlayError } from './PlayerOverlayError';

interface PlaybackInternetConnectionViewProps {
  /**
   * Called when the device goes offline. If you pass another function while the device is offline, that function is
   * called at once. So leave this prop undefined while nothing plays.
   */
  onConnectionLost?: () => void;
  onCancel: () => void;
  onAction: () => void;
  pageStyle: PageStyling;
}

/** Shown instead of the player's own errors while the device is offline. */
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
