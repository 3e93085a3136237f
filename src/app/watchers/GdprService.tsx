import { useCallback, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useAppState } from 'src/services/appState/useAppState';
import { selectUserMonitoringUrl } from 'src/store/config/routeSelectors';
import { getMonitoringSystems } from 'src/store/user/actions';
import { selectIfUserIsGuest, selectUserData } from 'src/store/user/selectors';

/** Loads which tracking systems the signed-in user allows: at start, after a sign-in, and at each return to the app. */
export function GdprService() {
  const dispatch = useDispatch();
  const isGuest = useSelector(selectIfUserIsGuest);
  const userId = useSelector(selectUserData)?.userId;
  const monitoringUrl = useSelector(selectUserMonitoringUrl);
  const { appState, prevAppState } = useAppState();
  const isBack = appState === 'active' && prevAppState === 'background';

  const refresh = useCallback(() => {
    if (userId && !isGuest && monitoringUrl) dispatch(getMonitoringSystems());
  }, [dispatch, userId, isGuest, monitoringUrl]);

  useEffect(refresh, [refresh]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect above handles a change of the user.
  useEffect(() => {
    if (isBack) refresh();
  }, [isBack]);

  return null;
}
