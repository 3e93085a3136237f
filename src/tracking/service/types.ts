import type { EnvConfiguration } from 'src/environments/types';
import type { UserConsent } from 'src/services/data-manager/consents';
import type { MonitoringSystem } from 'src/services/data-manager/monitoringSystems';

interface CustomUserProps {
  account_country: string;
  /** ISO 8601, or empty until the first time. */
  last_login_date?: string;
  last_open_date?: string;
  user_selected_country?: string;
  /** Holds the services' keys: it must never leave with an event. */
  envConfig: EnvConfiguration;
  numberOfProfiles?: number;
}

/** What the tracking systems are started and reconfigured with. */
export interface TrackingProps {
  consents: readonly UserConsent[];
  monitoringConfig: readonly MonitoringSystem[];
  customUserProps: CustomUserProps;
  isGuest: boolean;
}
