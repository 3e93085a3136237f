/**
 * A share of `screenHeight`. A landscape window that is narrower than this is the player's picture-in-picture window.
 * All other landscape windows are wider, even if Android shows the client with letterboxes.
 */
const MAX_PIP_SHARE = 0.75;
/**
 * A share of the phone's short side. If the window's short side differs by more than this, the phone has been folded or
 * unfolded. A system bar makes a smaller difference.
 */
const BAR_SHARE = 0.2;

/**
 * Returns the width of pages on phones and tablets.
 *
 * On a phone, this is the length of its short side. The phone rotates only for the player, and the page behind the
 * player must not change. So the width only changes when the phone is folded or unfolded.
 *
 * On a tablet, this is the width of the window. The client locks tablets to landscape, but Android may ignore the lock,
 * or show the client in landscape on an upright screen with letterboxes.
 *
 * The player's picture-in-picture window doesn't change the width.
 */
export function widthOnPhones(
  window: { width: number; height: number },
  screen: { isTablet: boolean; screenWidth: number; screenHeight: number },
): number {
  const isPip = window.width > window.height && window.width < MAX_PIP_SHARE * screen.screenHeight;
  if (isPip) return screen.screenWidth;
  if (screen.isTablet) return window.width;
  const shortSide = Math.min(window.width, window.height);
  const hasBeenFolded = Math.abs(shortSide - screen.screenWidth) > BAR_SHARE * screen.screenWidth;
  return hasBeenFolded ? shortSide : screen.screenWidth;
}
