import { useLogIn } from 'src/components/login/useLogIn';
import { isIos } from 'src/platform/os';
import { redirectTo } from 'src/services/navigation/navigation';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_SESSION_END } from 'src/tracking/events/eventNames';

/** The tabs close: nothing of the guest's visit is left to come back to. */
export function useMenuLogIn() {
  const track = useTracking();
  const logIn = useLogIn(redirectTo);
  return () => {
    if (isIos()) track(SWRVE_SESSION_END);
    void logIn();
  };
}
