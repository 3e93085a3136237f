export interface LeavableScreen {
  isFocused(): boolean;
  canGoBack(): boolean;
  goBack(): void;
}

/**
 * Goes back if the screen still has the focus. After a quick double press on the back button, the screen has lost it at
 * the second press, which would otherwise close the screen below, too.
 */
export function leaveScreen(navigation: LeavableScreen): boolean {
  if (!navigation.isFocused() || !navigation.canGoBack()) return false;
  navigation.goBack();
  return true;
}
