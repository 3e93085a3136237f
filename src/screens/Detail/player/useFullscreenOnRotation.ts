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
 * returned function when the user leaves full screen: if the phone is still in landscape then, it must be held upright
 * once before full screen can open again. The same applies to a page that was opened from the full-screen player.
 */
export function useFullscreenOnRotation({ isOnItsPage, isFromPlayer, openFullscreen }: FullscreenOnRotation) {
  const isArmed = useRef(!isFromPlayer);
  const isUpright = useRef(false);
  const isBlocked = useSelector(selectIfFullscreenBlocked);
  const latest = useLatest({ mayTurn: !isTablet && isOnItsPage && !isBlocked, openFullscreen });

  const onTurn = useCallback((held: ORIENTATION) => {
    isUpright.current = held === ORIENTATION.PORTRAIT;
    if (held !== ORIENTATION.LANDSCAPE_LEFT && held !== ORIENTATION.LANDSCAPE_RIGHT) {
      isArmed.current = true;
    } else if (isArmed.current && latest.current.mayTurn) {
      latest.current.openFullscreen();
    }
  }, []);
  useDeviceOrientationEffect(onTurn);

  return useCallback(() => {
    // Many users turn the phone upright first, and only then leave full screen.
    isArmed.current = isUpright.current;
  }, []);
}
