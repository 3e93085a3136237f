/** Of the screen's short side. The player's small window is narrower than this, a letterboxed client fills that side. */
const SMALL_WINDOW_SHARE = 0.75;
/** Of the screen's short side. A system bar takes less of it than this, and folding or unfolding the phone changes more. */
const BAR_SHARE = 0.2;

/**
 * A phone turns for the player alone, and the page behind it stays as it is: its short side counts, which only folding
 * changes. A tablet lies all the time, but Android may refuse to hold it so, or draw the client lying across the
 * standing screen. The player's small window, which is wide, changes no page.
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
