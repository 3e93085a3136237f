export interface LeavableScreen {
  isFocused(): boolean;
  canGoBack(): boolean;
  goBack(): void;
}

/**
 * Goes back if the screen still has the focus. After a quick double press on the back button, the screen has lost the
 * focus at the second press. Without this check, that press would also close the screen below.
 */
export function leaveScreen(navigation: LeavableScreen): boolean {
  if (!navigation.isFocused() || !navigation.canGoBack()) return false;
  navigation.goBack();
  return true;
}
