import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useDeeplink } from 'src/components/deeplinks/useDeeplink';
import { useBackHandler } from 'src/components/header/useBackHandler';
import type { useProfileDataManager } from 'src/components/profiles/useProfileDataManager';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { type LeavableScreen, leaveScreen } from 'src/services/navigation/leaveScreen';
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
  /** Whether a profile is being activated. */
  isActiveLoading: boolean;
  /** A link to open after the user has chosen a profile. It may still arrive while that profile is being activated. */
  deeplink?: string;
  navigation: LeavableScreen;
}

/**
 * Returns the functions with which the user leaves the profile selection, by choosing a profile or by going back. All
 * of them open `deeplink` afterwards, if there is one.
 */
export function useProfileChoice({ activateProfile, isActiveLoading, deeplink, navigation }: ProfileChoice) {
  const dispatch = useDispatch();
  const { handleDeeplink } = useDeeplink();
  const activeProfile = useSelector(selectActiveProfile);
  const isRemembering = useSelector(selectIsRememberMeActive);
  const needsReload = useSelector(selectNeedsReload);
  const [isEntering, setIsEntering] = useState(false);

  const followLink = async () => {
    if (!deeplink) return;
    // The linked page needs the bookmarks of this profile.
    await loadBookmarks();
    handleDeeplink(deeplink, true, true);
  };
  const enter = useStableCallback(() => {
    redirectTo(SCREEN.ROOT);
    return followLink();
  });
  // If kids mode of the active profile was switched, its old pages are no longer right. The new ones must load before
  // the profile is used again.
  const profileToReload = needsReload ? activeProfile : undefined;
  const goBack = useStableCallback(() => {
    // An activation can't be cancelled, and at its end, it would close whatever the user has opened in the meantime. It
    // closes the screens below after five seconds at most. From then on, the key leaves the client.
    if (isActiveLoading && navigation.canGoBack()) return true;
    if (profileToReload && navigation.isFocused() && navigation.canGoBack()) {
      continueWith(profileToReload);
      return true;
    }
    const hasLeft = leaveScreen(navigation);
    if (hasLeft) void followLink();
    return hasLeft;
  });
  useBackHandler(goBack);
  const leave = () => {
    if (profileToReload) continueWith(profileToReload);
    else void (navigation.canGoBack() ? goBack() : enter());
  };

  const continueWith = (profile: Profile) => {
    dispatch(replaceActiveProfile(profile));
    setIsEntering(true);
    if (!needsReload) {
      leave();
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
      continueWith(profile);
      return;
    }
    if (!activeProfile?.id) setIsEntering(true);
    void activateProfile(profile, ACTIVATION_TYPE.USER_SELECTION, true, enter);
  };

  return { choose, enter, leave, isEntering, stopEntering: () => setIsEntering(false) };
}
