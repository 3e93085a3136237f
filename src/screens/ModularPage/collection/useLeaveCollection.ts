import { useNavigationState } from '@react-navigation/native';
import { useCallback } from 'react';
import { redirectTo } from 'src/services/navigation/navigation';
import { MODULE_MAIN_MENU_HOME_SCREEN_NAME, SCREEN } from 'src/services/navigation/screens';
import type { ScreenNavigation } from '../../screenProps';

/** Goes back, or home from a grid that is the first page of its tab. */
export function useLeaveCollection(navigation: ScreenNavigation) {
  const isFirstPage = useNavigationState(({ routes }) => routes.length <= 1);
  return useCallback(() => {
    if (isFirstPage) redirectTo(SCREEN.ROOT, { screen: MODULE_MAIN_MENU_HOME_SCREEN_NAME });
    else navigation.goBack();
  }, [isFirstPage, navigation]);
}
