/**
 * A phone turns for the player alone, and the page behind it stays as it is. A tablet lies all the time, but Android may
 * refuse to hold it so. The player's small window, which is wide, changes no page.
 */
export function widthOnPhones(
  window: { width: number; height: number },
  screen: { isTablet: boolean; screenWidth: number },
): number {
  const isStandingTablet = screen.isTablet && window.height > window.width;
  return isStandingTablet ? window.width : screen.screenWidth;
}
