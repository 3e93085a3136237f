import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { selectHomeTab } from 'src/store/config/selectors';
import { selectIfUserIsGuest } from 'src/store/user/selectors';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';

/**
 * When the home page appears, ends the time measurement that began with the start of the client or with the sign-in.
 */
export function useHomeScreenTiming(pageTitle: string) {
  const isFocused = useIsFocused();
  const isGuest = useSelector(selectIfUserIsGuest);
  const homeTab = useSelector(selectHomeTab);
  useEffect(() => {
    if (!isFocused || pageTitle !== homeTab) return;
    TimeTrackingService.stopTrackTime(
      EventName.SHOW_HOMESCREEN,
      { page: pageTitle, condition: isGuest ? 'GUEST USER' : 'FULL' },
      isGuest ? NewRelicKPIKeys.SHOW_HOMESCREEN_GUEST : NewRelicKPIKeys.SHOW_HOMESCREEN_LOGGED_IN,
    );
  }, [isFocused, isGuest, pageTitle, homeTab]);
}
