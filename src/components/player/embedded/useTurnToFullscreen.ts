import { useCallback, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useLatest } from 'src/platform/react/useLatest';
import { isTablet } from 'src/platform/screen/scaling';
import { ORIENTATION } from 'src/services/orientation/orientationNames';
import { useDeviceOrientationEffect } from 'src/services/orientation/useOrientation';
import { selectIfFullscreenBlocked } from 'src/store/player/selectors';

interface TurnToFullscreen {
  isOnItsPage: boolean;
  isFromPlayer: boolean;
  openFullscreen: () => void;
}

/**
 * A phone that is turned on its side asks for full screen, of a player that is seen on its page. Who leaves full screen while
 * still holding it so isn't sent back: `disarm` waits until the phone has been upright again. So does a page that is opened
 * from the full-screen player, where the phone already lies on its side.
 */
export function useTurnToFullscreen({ isOnItsPage, isFromPlayer, openFullscreen }: TurnToFullscreen) {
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
