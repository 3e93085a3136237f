import { useDispatch, useSelector } from 'react-redux';
import { useProfileDataManager } from 'src/components/profiles/useProfileDataManager';
import type { Profile } from 'src/services/profiles/profileTypes';
import { updateProfile as storeProfile } from 'src/store/profiles/actions';
import { selectActiveProfile } from 'src/store/profiles/selectors';

/** Saves a setting to the active profile, so that it applies on the viewer's other devices too. */
export function useSaveToProfile() {
  const dispatch = useDispatch();
  const profile = useSelector(selectActiveProfile);
  const { updateProfile } = useProfileDataManager();
  const stayOnPage = false;

  return (change: Partial<Profile>) => {
    if (!profile?.id) return;
    void updateProfile(change, profile.id, () => dispatch(storeProfile({ ...profile, ...change })), stayOnPage);
  };
}
