import { useSelector } from 'react-redux';
import { useProfileDataManager } from 'src/components/profiles/useProfileDataManager';
import type { Profile } from 'src/services/profiles/profileTypes';
import { selectActiveProfile } from 'src/store/profiles/selectors';

/** Saves a setting to the active profile, so that it applies on the viewer's other devices too. */
export function useSaveToProfile() {
  const profileId = useSelector(selectActiveProfile)?.id;
  const { updateProfile } = useProfileDataManager();
  const stayOnPage = false;

  return (change: Partial<Profile>) => {
    if (profileId) void updateProfile(change, profileId, undefined, stayOnPage);
  };
}
