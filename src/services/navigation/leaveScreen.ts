export interface LeavableScreen {
  isFocused(): boolean;
  canGoBack(): boolean;
  goBack(): void;
}

/** Goes back once, however often it is called: the second press of a quick pair would close the screen below, too. */
export function leaveScreen(navigation: LeavableScreen): boolean {
  if (!navigation.isFocused() || !navigation.canGoBack()) return false;
  navigation.goBack();
  return true;
}
