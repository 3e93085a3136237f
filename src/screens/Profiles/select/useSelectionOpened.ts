import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { useProfileDataManager } from 'src/components/profiles/useProfileDataManager';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { hideExitKidsModal } from 'src/store/profiles/actions';
import { selectInitializedProfile, selectProfiles } from 'src/store/profiles/selectors';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_PAGE_VIEW } from 'src/tracking/events/eventNames';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';

export interface TransitionNavigation {
  addListener(event: 'transitionEnd', listener: () => void): () => void;
}

interface SelectionOpenedOptions {
  navigation: TransitionNavigation;
  isOpenedFromHeader: boolean;
  manager: ReturnType<typeof useProfileDataManager>;
}

/** Does what is necessary when the profile selection opens: ends time measurements and updates the profiles. */
export function useSelectionOpened({ navigation, isOpenedFromHeader, manager }: SelectionOpenedOptions) {
  const dispatch = useDispatch();
  const track = useTracking();
  const profiles = useSelector(selectProfiles);
  const isInitialized = useSelector(selectInitializedProfile);
  const hasProfiles = profiles !== undefined;

  useEffect(() => {
    if (!profiles) return;
    TimeTrackingService.stopTrackTime(
      EventName.APP_STARTUP,
      { condition: 'COLDSTART - logged in multi profile' },
      NewRelicKPIKeys.APP_STARTUP_COLDSTART_MULTI_PROFILE,
    );
    if (isOpenedFromHeader) TimeTrackingService.stopTrackTime(EventName.PROFILE_SWITCH);
  }, [profiles, isOpenedFromHeader]);

  const setUpAccount = useStableCallback(() => {
    const owner = profiles?.[0];
    if (owner) void manager.updateAndInitializeFirstTimeUseProfileSettings(owner);
  });
  useEffect(() => {
    if (!isInitialized && hasProfiles) setUpAccount();
  }, [isInitialized, hasProfiles]);

  const refresh = useStableCallback(() => {
    if (isOpenedFromHeader || !hasProfiles) void manager.getProfiles();
    track(SWRVE_PAGE_VIEW, { page_name: 'MODULE_MAIN_MENU_PROFILES' });
  });
  useEffect(() => refresh(), []);

  // The dialog about leaving kids mode covers the transition to this screen, and closes when the transition has ended.
  useEffect(
    () => navigation.addListener('transitionEnd', () => void dispatch(hideExitKidsModal())),
    [navigation, dispatch],
  );
}
