import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { appState } from 'src/platform/appState';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { UserData } from 'src/services/data-manager/session';
import { deviceRegion } from 'src/services/locale/localeConstants';
import { selectEnvConfig } from 'src/store/config/selectors';
import { requestFailure, requestPending } from 'src/store/core/requestStatus';
import { selectProfiles } from 'src/store/profiles/selectors';
import { updateSwrveUserProperties } from 'src/store/user/actions';
import {
  selectConfirmedConsents,
  selectIfLogoutRequestPending,
  selectMonitoringSystems,
  selectSwrveCustomUserProperties,
  selectUserCountryCode,
  selectUserData,
  selectUserGetConsents,
  selectUserGetConsentsStatus,
} from 'src/store/user/selectors';
import { SWRVE_APP_OPEN } from '../events/eventNames';
import { trackingService } from '../service/sharedTrackingService';
import type { TrackingProps } from '../service/types';
import { countryNames } from './countryNames';
import { sendSignIn } from './sendSignIn';
import { endTrackingSession, startTrackingSession } from './trackingSession';

const APP_OPEN_DELAY_MS = 1000;

/** Reports one second later that the app was opened, even if this component unmounts in the meantime. */
function trackAppOpenDelayed() {
  setTimeout(() => trackingService.track(SWRVE_APP_OPEN), APP_OPEN_DELAY_MS);
}

function useTrackingProps(): TrackingProps {
  const consents = useSelector(selectConfirmedConsents);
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

/**
 * The provider that was mounted last. Android can start the client's views a second time, for example after a change of
 * the text size, and only then removes the first ones. Meanwhile, only the newest provider reports.
 */
let newest: object | undefined;

/** Runs analytics for the whole client. It is outside the navigation, so that pages don't mount it again. */
export function TrackingContextProvider({ children }: { children: ReactNode }) {
  const [self] = useState({});
  const dispatch = useDispatch();
  const props = useTrackingProps();
  const consents = useSelector(selectUserGetConsents);
  const consentsStatus = useSelector(selectUserGetConsentsStatus);
  const profiles = useSelector(selectProfiles);
  const userData = useSelector(selectUserData);
  const isLogoutPending = useSelector(selectIfLogoutRequestPending);
  const { monitoringConfig } = props;
  const { envConfig } = props.customUserProps;

  // If the consents can't be loaded at the start, the client reports nothing until they have loaded. If one of them
  // then still needs the user's answer, reporting only begins after the next start, which asks for the answer. While
  // the consents are loading, nothing changes.
  useEffect(() => {
    if (requestPending(consentsStatus)) return;
    const lackAnswers = !!consents?.some(({ requestAnswer }) => requestAnswer);
    trackingService.isDisabled = requestFailure(consentsStatus) || (trackingService.isDisabled && lackAnswers);
  }, [consentsStatus, consents]);

  const configureSystems = useStableCallback(() => {
    if (!props.monitoringConfig?.length || trackingService.isDisabled) return;
    // The systems have just been reset, and would start again for the user who is leaving.
    if (isLogoutPending && !props.isGuest) return;
    if (trackingService.isInitialized) {
      trackingService.reConfigureSystems(props);
      return;
    }
    trackingService.initializeSystems(props, startTrackingSession);
    trackAppOpenDelayed();
  });
  // The tracking systems get new properties only when one of these four values changes. Changes of other properties
  // reach them at the same time, not earlier.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the values are watched, not read
  useEffect(() => configureSystems(), [monitoringConfig, consents, envConfig, profiles]);

  const reportSignIn = useStableCallback(async (signedIn: UserData) => {
    try {
      await sendSignIn(signedIn);
      dispatch(updateSwrveUserProperties({ last_login_date: new Date().toISOString() }));
    } catch {
      // `sendSignIn` couldn't read or write the stored value that decides which event it sends. The storage has already
      // logged the error.
    }
  });
  const accessToken = userData?.accessToken;
  const knownToken = useRef(accessToken);
  // Every sign-in and every renewal of the session brings a new token. The rest of the record also changes at other
  // times: whenever the purchases load, for example.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new token counts as a sign-in.
  useEffect(() => {
    // The session that this start has found on the device is not new.
    const isNew = accessToken !== knownToken.current;
    knownToken.current = accessToken;
    if (userData && isNew && newest === self) void reportSignIn(userData);
  }, [accessToken]);

  useEffect(() => {
    newest = self;
    startTrackingSession();
    return () => {
      if (newest === self) endTrackingSession();
    };
  }, [self]);

  useEffect(
    () =>
      appState.subscribe((state) => {
        if (state !== 'background' || newest !== self) return;
        endTrackingSession();
        trackAppOpenDelayed();
      }),
    [self],
  );

  useEffect(() => {
    if (!isLogoutPending) return;
    endTrackingSession();
    trackingService.resetServiceSystems();
  }, [isLogoutPending]);

  return children;
}
