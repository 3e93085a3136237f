import { SCREEN } from 'src/services/navigation/screens';
import type { ScreenNavigation } from '../../screenProps';
import type { Menu, MenuRow } from './menuRow';
import { useMenuLogIn } from './useMenuLogIn';

/** Returns a function that handles a press on a row of the menu. */
export function useMenuPress(navigation: ScreenNavigation, openDialog: Menu['openDialog']) {
  const menu: Menu = { navigation, openDialog, logIn: useMenuLogIn() };
  return (row: MenuRow) => {
    if (row.press) row.press(menu, row);
    else if (row.action.url) navigation.navigate(SCREEN.WEB, { uri: row.action.url, name: 'SETTING_HELP' });
  };
}
