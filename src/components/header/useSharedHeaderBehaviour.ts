import { useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigateToScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { selectUserAvatarUrlByKey } from 'src/store/config/selectors';
import { showExitKidsModal } from 'src/store/profiles/actions';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';

/**
 * Returns what the avatar in the headers of the main pages shows, and its press handler. A press opens the profile
 * selection. In a kids profile it first asks whether to leave kids mode.
 */
export function useSharedHeaderBehaviour() {
  const dispatch = useDispatch();
  const activeProfile = useSelector(selectActiveProfile);
  const avatarId = activeProfile?.avatarId;
  const avatarUrl = useSelector(useMemo(() => selectUserAvatarUrlByKey(avatarId), [avatarId]));

  const handleProfileSelectPress = () => {
    if (activeProfile?.kids) {
      dispatch(showExitKidsModal());
      return;
    }
    TimeTrackingService.startTrackTime(EventName.PROFILE_SWITCH, {}, NewRelicKPIKeys.PROFILE_SWITCH);
    navigateToScreen(SCREEN.PROFILE_SELECT, { isOpenedFromHeader: true });
  };

  return { avatarUrl, activeProfile, handleProfileSelectPress };
}
