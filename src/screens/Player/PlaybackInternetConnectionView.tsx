import { useEffect } from 'react';
import { PlayerOverlayError } from 'src/components/player/errors/PlayerOverlayError';
import type { PageStyling } from 'src/config/types';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { PN11 } from 'src/services/errors/playerErrors';
import { useNetInfoController } from 'src/services/navigation/useNetInfoController';

/** The usual text of PN11 advises to install the client again, which doesn't help against a lost connection. */
const CONNECTION_LOST = { ...PN11, translationKey: APPLICATION_ERRORS.AN01.messageExtra2 };

interface PlaybackInternetConnectionViewProps {
  /**
   * Called when the device goes offline. If you pass another function while the device is offline, that function is
   * called at once. So leave this prop undefined while nothing plays.
   */
  onConnectionLost?: () => void;
  onCancel: () => void;
  pageStyle: PageStyling;
}

/**
 * Shown instead of the player's own errors while the device is offline. Its button to try again does nothing, because the
 * video continues by itself when the connection is back. A retry would throw away what has already loaded.
 */
export function PlaybackInternetConnectionView({
  onConnectionLost,
  onCancel,
  pageStyle,
}: PlaybackInternetConnectionViewProps) {
  const { isConnected } = useNetInfoController();
  useEffect(() => {
    if (!isConnected) onConnectionLost?.();
  }, [isConnected, onConnectionLost]);

  if (isConnected) return null;
  return <PlayerOverlayError friendlyError={CONNECTION_LOST} onCloseModal={onCancel} pageStyle={pageStyle} />;
}
