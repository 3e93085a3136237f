import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { replaceCurrentScreen } from 'src/services/navigation/navigation';
import type { SCREEN } from 'src/services/navigation/screens';
import { logout } from 'src/store/user/actions';
import { chooseSignOnScreen } from './chooseSignOnScreen';

/** Ends the present session and takes the user to sign on: in place of the current screen, or as `open` says. */
export function useLogIn(open: (screen: SCREEN) => void = replaceCurrentScreen) {
  const dispatch = useDispatch();
  return useCallback(async () => {
    const signOnScreen = await chooseSignOnScreen();
    dispatch(logout());
    open(signOnScreen);
  }, [dispatch, open]);
}
