import { useStore } from 'react-redux';
import { useActionBanner } from 'src/components/banner/useActionBanner';
import { useProfileDataManager } from 'src/components/profiles/useProfileDataManager';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import type { Profile } from 'src/services/profiles/profileTypes';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';

/**
 * The latest change of each setting that is being saved. All pages share it, because the user may leave a page during
 * that time, open it again and choose something else.
 */
const latestChanges = new Map<string, Partial<Profile>>();

export const isBeingSaved = (setting: keyof Profile) => latestChanges.has(setting);

/**
 * Returns the function that saves a setting to the active profile, so that it applies on the viewer's other devices too.
 * If that fails, the function tells the user, and calls `showSaved` with the profile, which contains the previous value.
 * The result is true if the setting is saved. It is false if the user has changed the setting again in the meantime.
 */
export function useSaveToProfile() {
  const store = useStore<StoreState>();
  const { updateProfile } = useProfileDataManager();
  const { showBanner, hideBanner } = useActionBanner();
  const pageStyle = usePageStyleOfOwnScreen();
  const stayOnPage = false;

  return async (change: Partial<Profile>, showSaved?: (profile: Profile) => void): Promise<boolean> => {
    const profileId = selectActiveProfile(store.getState())?.id;
    if (!profileId) return false;
    const setting = Object.keys(change).join();
    latestChanges.set(setting, change);
    // The notice about a failed attempt would otherwise still be visible after the next attempt has succeeded.
    hideBanner();
    const isSaved = await updateProfile(change, profileId, undefined, stayOnPage);
    if (latestChanges.get(setting) !== change) return false;
    latestChanges.delete(setting);
    const profile = selectActiveProfile(store.getState());
    // The user has switched to another profile or signed out in the meantime.
    if (profile?.id !== profileId) return false;
    if (!isSaved) {
      showSaved?.(profile);
      showBanner({ message: APPLICATION_ERRORS.AF03.messageExtra2, pageStyle });
    }
    return isSaved;
  };
}
