import { createContext, type ReactNode, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { appState } from 'src/platform/appState';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import type { UserData } from 'src/services/data-manager/session';
import { deviceRegion } from 'src/services/locale/localeConstants';
import { selectEnvConfig } from 'src/store/config/selectors';
import { selectProfiles } from 'src/store/profiles/selectors';
import { updateSwrveUserProperties } from 'src/store/user/actions';
import {
  selectIfLogoutRequestPending,
  selectMonitoringSystems,
  selectSwrveCustomUserProperties,
  selectUserCountryCode,
  selectUserData,
  selectUserGetConsents,
} from 'src/store/user/selectors';
import { SWRVE_APP_OPEN } from '../events/eventNames';
import { trackingService } from '../service/sharedTrackingService';
import type { TrackingProps } from '../service/types';
import { countryNames } from './countryNames';
import { sendSignIn } from './sendSignIn';
import { endTrackingSession, startTrackingSession } from './trackingSession';

const APP_OPEN_DELAY_MS = 1000;

export const TrackingContext = createContext({ initialised: false });

/** Sent even when this component is gone by then. */
function sendAppOpenSoon() {
  setTimeout(() => trackingService.track(SWRVE_APP_OPEN), APP_OPEN_DELAY_MS);
}

function useTrackingProps(): TrackingProps {
  const consents = useSelector(selectUserGetConsents);
  const monitoringConfig = useSelector(selectMonitoringSystems);
  const userData = useSelector(selectUserData);
  const countryCode = useSelector(selectUserCountryCode);
  const profiles = useSelector(selectProfiles);
  const envConfig = useSelector(selectEnvConfig);
  const { last_login_date, last_open_date } = useSelector(selectSwrveCustomUserProperties);
  return {
    consents: consents ?? [],
    monitoringConfig,
    customUserProps: {
      account_country: countryCode,
      last_login_date,
      last_open_date,
      user_selected_country: countryNames[deviceRegion],
      envConfig,
      numberOfProfiles: profiles?.length,
    },
    isGuest: !userData,
  };
}

/** Runs analytics for the whole client, outside the navigation, so that it is mounted once a run. */
export function TrackingContextProvider({ children }: { children: ReactNode }) {
  const [initialised, setInitialised] = useState(false);
  const dispatch = useDispatch();
  const props = useTrackingProps();
  const consents = useSelector(selectUserGetConsents);
  const profiles = useSelector(selectProfiles);
  const userData = useSelector(selectUserData);
  const isLogoutPending = useSelector(selectIfLogoutRequestPending);
  const { monitoringConfig } = props;
  const { envConfig } = props.customUserProps;

  const configureSystems = useLatestFunction(() => {
    if (!props.monitoringConfig?.length) return;
    if (trackingService.isInitialized) {
      trackingService.reConfigureSystems(props);
      return;
    }
    trackingService.initializeSystems(props, () => {
      setInitialised(true);
      startTrackingSession();
    });
    sendAppOpenSoon();
  });
  // The rest of the properties travels along with the next change of these.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the values are watched, not read
  useEffect(() => configureSystems(), [monitoringConfig, consents, envConfig, profiles]);

  const reportSignIn = useLatestFunction(async (signedIn: UserData) => {
    if (!initialised) return;
    try {
      await sendSignIn(signedIn);
      dispatch(updateSwrveUserProperties({ last_login_date: new Date().toISOString() }));
    } catch {
      // The storage has noted its failure. Which event to send is then not known.
    }
  });
  useEffect(() => {
    if (userData) void reportSignIn(userData);
  }, [userData]);

  useEffect(() => {
    startTrackingSession();
    return () => endTrackingSession();
  }, []);

  useEffect(
    () =>
      appState.subscribe((state) => {
        if (state !== 'background') return;
        endTrackingSession();
        sendAppOpenSoon();
      }),
    [],
  );

  useEffect(() => {
    if (!isLogoutPending) return;
    endTrackingSession(() => {
      setInitialised(false);
      trackingService.resetServiceSystems();
    });
  }, [isLogoutPending]);

  return <TrackingContext value={{ initialised }}>{children}</TrackingContext>;
}
