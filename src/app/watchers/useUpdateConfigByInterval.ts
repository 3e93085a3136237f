import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { appState } from 'src/platform/appState';
import { TimeUnit } from 'src/services/time/TimeUnit';
import { preloadConfig } from 'src/store/config/actions';
import { selectConfigLastUpdateTime, selectConfigNextUpdateTime } from 'src/store/config/selectors';

const CHECK_EVERY_MS = TimeUnit.MINUTES.toMillis(1);

/** Looks for a newer configuration from time to time, while the client is in use. */
export function useUpdateConfigByInterval() {
  const dispatch = useDispatch();
  const [state, setState] = useState(appState.current);
  const lastUpdate = useSelector(selectConfigLastUpdateTime);
  const nextUpdate = useSelector(selectConfigNextUpdateTime);

  useEffect(() => appState.subscribe(setState), []);

  useEffect(() => {
    if (state !== 'active' || !lastUpdate || !nextUpdate) return;
    const interval = setInterval(() => {
      if (nextUpdate < Date.now()) dispatch(preloadConfig());
    }, CHECK_EVERY_MS);
    return () => clearInterval(interval);
  }, [dispatch, state, lastUpdate, nextUpdate]);
}
