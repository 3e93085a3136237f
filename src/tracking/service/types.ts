import type { EnvConfiguration } from 'src/environments/types';
import type { UserConsent } from 'src/services/data-manager/consents';
import type { MonitoringSystem } from 'src/services/data-manager/monitoringSystems';

interface CustomUserProps {
  account_country: string;
  /** In ISO 8601, or empty before the first sign-in. */
  last_login_date?: string;
  last_open_date?: string;
  user_selected_country?: string;
  /** Contains the services' keys, so it must never be sent with an event. */
  envConfig: EnvConfiguration;
  numberOfProfiles?: number;
}

/** The data with which the tracking systems are started and reconfigured. */
export interface TrackingProps {
  consents: readonly UserConsent[];
  monitoringConfig: readonly MonitoringSystem[];
  customUserProps: CustomUserProps;
  isGuest: boolean;
}
