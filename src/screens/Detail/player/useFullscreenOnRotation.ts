import { useCallback, useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { useLatest } from 'src/platform/react/useLatest';
import { isTablet } from 'src/platform/screen/scaling';
import { ORIENTATION } from 'src/services/orientation/orientationNames';
import { useDeviceOrientationEffect } from 'src/services/orientation/useOrientation';
import { selectIfFullscreenBlocked } from 'src/store/player/selectors';

interface FullscreenOnRotation {
  isOnItsPage: boolean;
  hasPlayed: boolean;
  isFromPlayer: boolean;
  openFullscreen: () => void;
}

/**
 * Opens full screen when the user turns the phone to landscape while the player is visible on its page. If the video has
 * not played yet, full screen opens when it plays, because many streams can't be played on a page.
 *
 * Call the returned function when the user leaves full screen: if the phone is still in landscape then, it must be held
 * upright once before full screen can open again. The same applies to a page that was opened from the full-screen player.
 */
export function useFullscreenOnRotation({
  isOnItsPage,
  hasPlayed,
  isFromPlayer,
  openFullscreen,
}: FullscreenOnRotation) {
  const isArmed = useRef(!isFromPlayer);
  const isUpright = useRef(false);
  const isBlocked = useSelector(selectIfFullscreenBlocked);
  const mayTurn = !isTablet && isOnItsPage && !isBlocked;
  const latest = useLatest({ mayTurn, openFullscreen });
  const [isWanted, setWanted] = useState(false);

  const onTurn = useCallback((held: ORIENTATION) => {
    isUpright.current = held === ORIENTATION.PORTRAIT;
    const isLandscape = held === ORIENTATION.LANDSCAPE_LEFT || held === ORIENTATION.LANDSCAPE_RIGHT;
    if (!isLandscape) isArmed.current = true;
    setWanted(isLandscape && isArmed.current && latest.current.mayTurn);
  }, []);
  useDeviceOrientationEffect(onTurn);
  useEffect(() => {
    if (!isWanted || (mayTurn && !hasPlayed)) return;
    setWanted(false);
    if (mayTurn) latest.current.openFullscreen();
  }, [isWanted, mayTurn, hasPlayed]);

  return useCallback(() => {
    // Many users turn the phone upright first, and only then leave full screen.
    isArmed.current = isUpright.current;
  }, []);
}
