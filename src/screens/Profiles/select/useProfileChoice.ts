import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useDeeplink } from 'src/components/deeplinks/useDeeplink';
import type { useProfileDataManager } from 'src/components/profiles/useProfileDataManager';
import { closeScreensBelow, redirectTo } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import type { Profile } from 'src/services/profiles/profileTypes';
import { ACTIVATION_TYPE } from 'src/services/profiles/profileTypes';
import { loadBookmarks } from 'src/store/bookmarks/loadBookmarks';
import { getConfig } from 'src/store/config/actions';
import {
  updateProfile as replaceActiveProfile,
  setNeedsReload,
  setRememberProfileId,
} from 'src/store/profiles/actions';
import { selectActiveProfile, selectIsRememberMeActive, selectNeedsReload } from 'src/store/profiles/selectors';

interface ProfileChoice {
  activateProfile: ReturnType<typeof useProfileDataManager>['activateProfile'];
  /** Opened once a profile is in use. */
  deeplink?: string;
  /** Leaves the screen when the chosen profile is in use already. */
  close: () => void;
}

/** Activates the pressed profile and opens the tabs. */
export function useProfileChoice({ activateProfile, deeplink, close }: ProfileChoice) {
  const dispatch = useDispatch();
  const { handleDeeplink } = useDeeplink();
  const activeProfile = useSelector(selectActiveProfile);
  const isRemembering = useSelector(selectIsRememberMeActive);
  const needsReload = useSelector(selectNeedsReload);
  const [isEntering, setIsEntering] = useState(false);

  const enter = async () => {
    redirectTo(SCREEN.ROOT);
    if (!deeplink) return;
    // The linked page resumes where this profile stopped.
    await loadBookmarks();
    handleDeeplink(deeplink, true, true);
  };

  const goOnWith = (profile: Profile) => {
    dispatch(replaceActiveProfile(profile));
    setIsEntering(true);
    if (!needsReload) {
      close();
      return;
    }
    closeScreensBelow();
    const onSuccess = () => {
      dispatch(setNeedsReload(false));
      void enter();
    };
    dispatch(
      getConfig({ isGuest: false, applyNewConditions: true }, { onSuccess, onFailure: () => setIsEntering(false) }),
    );
  };

  const choose = (profile: Profile) => {
    if (isRemembering) dispatch(setRememberProfileId(profile.id));
    if (profile.id === activeProfile?.id) {
      goOnWith(profile);
      return;
    }
    if (!activeProfile?.id) setIsEntering(true);
    void activateProfile(profile, ACTIVATION_TYPE.USER_SELECTION, true, enter);
  };

  return { choose, isEntering, stopEntering: () => setIsEntering(false) };
}
