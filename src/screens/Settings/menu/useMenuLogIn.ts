import { useLogIn } from 'src/components/login/useLogIn';
import { isIos } from 'src/platform/os';
import { redirectTo } from 'src/services/navigation/navigation';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_SESSION_END } from 'src/tracking/events/eventNames';

/**
 * Returns a function that opens the login in place of the tabs, so that the user can't go back to the guest's pages.
 */
export function useMenuLogIn() {
  const track = useTracking();
  const logIn = useLogIn(redirectTo);
  return () => {
    if (isIos()) track(SWRVE_SESSION_END);
    void logIn();
  };
}
