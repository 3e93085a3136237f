/** Of the screen's short side. The player's small window is narrower than this, a letterboxed client fills that side. */
const SMALL_WINDOW_SHARE = 0.75;

/**
 * A phone turns for the player alone, and the page behind it stays as it is. A tablet lies all the time, but Android may
 * refuse to hold it so, or draw the client lying across the standing screen. The player's small window, which is wide,
 * changes no page.
 */
export function widthOnPhones(
  window: { width: number; height: number },
  screen: { isTablet: boolean; screenWidth: number; screenHeight: number },
): number {
  const isSmallWindow = window.width > window.height && window.width < SMALL_WINDOW_SHARE * screen.screenHeight;
  return screen.isTablet && !isSmallWindow ? window.width : screen.screenWidth;
}
