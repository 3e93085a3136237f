import type { createProfileOperations } from 'src/components/profiles/profileOperations';
import { getCurrentRoute, isScreenOpen, redirectTo } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { ACTIVATION_TYPE } from 'src/services/profiles/profileTypes';
import { retryEveryMinute } from 'src/services/responseCache/retryLater';
import type { ClientStore } from 'src/store/core/store';
import { selectActiveProfile, selectInitializedProfile } from 'src/store/profiles/selectors';

type Store = Pick<ClientStore, 'getState'>;
type Operations = Pick<ReturnType<typeof createProfileOperations>, 'getProfiles' | 'activateProfile'>;

/**
 * Call this when a signed-in user continues without a profile, and so without an age limit, because the profile service
 * has failed. When the service responds again, the account's only profile is activated. If there are several, the
 * profile selection opens.
 */
export function chooseProfileLater(store: Store, operations: Operations) {
  retryEveryMinute('missingProfile', async () => {
    const hasProfile = () => !!selectActiveProfile(store.getState())?.id;
    if (hasProfile()) return;
    // Tries again every minute until a profile is active. A sign-out ends this.
    chooseProfileLater(store, operations);
    const list = await operations.getProfiles();
    // While the tabs are closed, the user is choosing a profile, or the client is starting again.
    if (!list || hasProfile() || !isScreenOpen(SCREEN.ROOT)) return;
    const [first, second] = list.profiles;
    if (first && !second && selectInitializedProfile(store.getState())) {
      void operations.activateProfile(first, ACTIVATION_TYPE.AUTO_DEFAULT, true);
    } else if (getCurrentRoute()?.params?.moduleConfig) {
      // The profile selection closes all other screens. So it only opens from a page of the menu, and doesn't interrupt
      // a film or a payment.
      redirectTo(SCREEN.PROFILE_SELECT);
    }
  });
}
