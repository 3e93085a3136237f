/**
 * A share of `screenHeight`. A landscape window that is narrower than this is the player's picture-in-picture window.
 * All other landscape windows are wider, even that of a client with letterboxes.
 */
const SMALL_WINDOW_SHARE = 0.75;
/**
 * A share of the phone's short side. A system bar takes less than this from it, and folding or unfolding the phone
 * changes it by more.
 */
const BAR_SHARE = 0.2;

/**
 * Returns the width of pages on phones and tablets.
 *
 * A phone rotates only for the player, and the page behind the player must not change. So the phone's short side
 * counts, which only changes when the phone is folded or unfolded. A tablet is locked to landscape, but Android may
 * ignore the lock, or show the client in landscape on an upright screen with letterboxes. So the window's width counts.
 * The player's picture-in-picture window changes no page.
 */
export function widthOnPhones(
  window: { width: number; height: number },
  screen: { isTablet: boolean; screenWidth: number; screenHeight: number },
): number {
  const isSmallWindow = window.width > window.height && window.width < SMALL_WINDOW_SHARE * screen.screenHeight;
  if (isSmallWindow) return screen.screenWidth;
  if (screen.isTablet) return window.width;
  const shortSide = Math.min(window.width, window.height);
  const hasBeenFolded = Math.abs(shortSide - screen.screenWidth) > BAR_SHARE * screen.screenWidth;
  return hasBeenFolded ? shortSide : screen.screenWidth;
}
