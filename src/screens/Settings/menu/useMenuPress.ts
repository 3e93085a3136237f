import { useSelector } from 'react-redux';
import { SettingsMenuActionType as ActionType } from 'src/environments/settingsMenuActionType';
import { SCREEN } from 'src/services/navigation/screens';
import type { SettingsMenuItem } from 'src/services/settings/settingsMenuItem';
import { selectUserHasDevModeAvtive } from 'src/store/user/selectors';
import type { ScreenNavigation } from '../../screenProps';
import { useMenuLogIn } from './useMenuLogIn';

/** Returns a function that handles a press on a row of the menu. */
export function useMenuPress(navigation: ScreenNavigation, askToLogOut: () => void) {
  const hasDeveloperOptions = useSelector(selectUserHasDevModeAvtive);
  const logIn = useMenuLogIn();

  return (item: SettingsMenuItem) => {
    const ofRow = { data: item, name: item.title };
    switch (item.action.type) {
      case ActionType.LANGUAGES:
        return navigation.navigate(SCREEN.LANGUAGE, ofRow);
      case ActionType.VIDEO_QUALITY:
        return navigation.navigate(SCREEN.VIDEO_QUALITY_SETTINGS, ofRow);
      case ActionType.PARENT_MENU:
        return navigation.navigate(SCREEN.PARENT_MENU_SCREEN, ofRow);
      case ActionType.ABOUT:
        return navigation.navigate(SCREEN.ABOUT);
      case ActionType.CONSENTS:
        return navigation.navigate(SCREEN.CONSENTS_SETTINGS_LIST);
      case ActionType.SUPPORT:
        return navigation.navigate(SCREEN.SUPPORT);
      case ActionType.AGE_RATING_LIMIT:
        return navigation.navigate(SCREEN.AGE_RATING);
      case ActionType.DEV_MODE:
        return hasDeveloperOptions ? navigation.navigate(SCREEN.DEV_PAGE) : undefined;
      case ActionType.DEEPLINKING:
        return navigation.navigate(SCREEN.WEB, { uri: item.action.url, name: 'SETTING_HELP' });
      case ActionType.LOGIN:
        return logIn();
      case ActionType.LOGOUT:
        return askToLogOut();
    }
  };
}
