import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { isIos } from 'src/platform/os';
import { AppleTVProviderSSO } from 'src/platform/tvProvider';
import { replaceCurrentScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { logout } from 'src/store/user/actions';

/** Ends the present session and takes the user to sign on: in place of the current screen, or as `open` says. */
export function useLogIn(open: (screen: SCREEN) => void = replaceCurrentScreen) {
  const dispatch = useDispatch();
  return useCallback(async () => {
    const signOnScreen = await chooseSignOnScreen();
    // Who cannot sign on stays who they are: a screen of nobody's has nothing to show.
    if (!signOnScreen) return;
    dispatch(logout());
    open(signOnScreen);
  }, [dispatch, open]);
}

/** On iOS the TV provider can sign the user on. Without the user's permission for that, no screen opens. */
async function chooseSignOnScreen(): Promise<SCREEN | undefined> {
  if (!isIos()) return SCREEN.SSO_LOGIN;
  try {
    return (await AppleTVProviderSSO.checkAccessStatus(true)) ? SCREEN.TV_PROVIDER_SSO_LOGIN : undefined;
  } catch {
    return SCREEN.SSO_LOGIN;
  }
}
