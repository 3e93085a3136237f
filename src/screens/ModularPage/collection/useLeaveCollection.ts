import { useNavigationState } from '@react-navigation/native';
import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import { redirectTo } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { selectHomeTab } from 'src/store/config/selectors';
import type { ScreenNavigation } from '../../screenProps';

/** Returns a function that goes back, or to the home tab if the grid is the first page of its tab. */
export function useLeaveCollection(navigation: ScreenNavigation) {
  const isFirstPage = useNavigationState(({ routes }) => routes.length <= 1);
  const homeTab = useSelector(selectHomeTab);
  return useCallback(() => {
    if (!isFirstPage) leaveScreen(navigation);
    // At the second press of a quick double press, the grid is already closing, and counts as the first page.
    else if (navigation.isFocused()) redirectTo(SCREEN.ROOT, { screen: homeTab });
  }, [isFirstPage, homeTab, navigation]);
}
