export interface LeavableScreen {
  isFocused(): boolean;
  canGoBack(): boolean;
  goBack(): void;
}

/**
 * Goes back only once, even if the user presses the button twice quickly. The second press would close the screen
 * below, too.
 */
export function leaveScreen(navigation: LeavableScreen): boolean {
  if (!navigation.isFocused() || !navigation.canGoBack()) return false;
  navigation.goBack();
  return true;
}
