import { useCallback, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useLatest } from 'src/platform/react/useLatest';
import { isTablet } from 'src/platform/screen/scaling';
import { ORIENTATION } from 'src/services/orientation/orientationNames';
import { useDeviceOrientationEffect } from 'src/services/orientation/useOrientation';
import { selectIfFullscreenBlocked } from 'src/store/player/selectors';

interface FullscreenOnRotation {
  isOnItsPage: boolean;
  isFromPlayer: boolean;
  openFullscreen: () => void;
}

/**
 * Opens full screen when the user turns the phone to landscape while the player is visible on its page. Call the
 * returned function when the user leaves full screen: the phone is still in landscape then, and must be held upright
 * once before full screen can open again. The same applies to a page that was opened from the full-screen player.
 */
export function useFullscreenOnRotation({ isOnItsPage, isFromPlayer, openFullscreen }: FullscreenOnRotation) {
  const isArmed = useRef(!isFromPlayer);
  const isBlocked = useSelector(selectIfFullscreenBlocked);
  const latest = useLatest({ mayTurn: !isTablet && isOnItsPage && !isBlocked, openFullscreen });

  const onTurn = useCallback((held: ORIENTATION) => {
    if (!latest.current.mayTurn) return;
    if (held !== ORIENTATION.LANDSCAPE_LEFT && held !== ORIENTATION.LANDSCAPE_RIGHT) {
      isArmed.current = true;
    } else if (isArmed.current) {
      latest.current.openFullscreen();
    }
  }, []);
  useDeviceOrientationEffect(onTurn);

  return useCallback(() => {
    isArmed.current = false;
  }, []);
}
