import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { replaceCurrentScreen } from 'src/services/navigation/navigation';
import type { SCREEN } from 'src/services/navigation/screens';
import { logout } from 'src/store/user/actions';
import { chooseSignOnScreen } from './chooseSignOnScreen';

/**
 * Returns a function that ends the current session and opens the sign-on screen. That screen replaces the current one,
 * unless `open` does something else.
 */
export function useLogIn(open: (screen: SCREEN) => void = replaceCurrentScreen) {
  const dispatch = useDispatch();
  return useCallback(async () => {
    const signOnScreen = await chooseSignOnScreen();
    dispatch(logout());
    open(signOnScreen);
  }, [dispatch, open]);
}
