import type { BuildEnvironment } from 'src/environments/buildSettings';
import type { UserConsent } from 'src/services/data-manager/consents';
import type { MonitoringSystem } from 'src/services/data-manager/monitoringSystems';
import type { PartnerStatus } from 'src/services/data-manager/partners';
import type { SsoData, UserData } from 'src/services/data-manager/session';
import type { VideoQuality } from 'src/services/locale/videoQualities';
import type { LanguageChoices } from 'src/services/profiles/languageChoices';
import type { RequestState, RequestStatus } from '../core/types';

export interface Credentials {
  email: string;
  password: string;
}

/** An entry of the application settings' own profile list; not a profile of the account. */
export interface LegacyProfile {
  name?: string;
  avatar_url?: string;
  is_main?: boolean;
  [setting: string]: unknown;
}

export interface SwrveUserProperties {
  last_login_date?: string;
  last_open_date?: string;
  user_selected_country?: string;
}

export interface PinState {
  /** Milliseconds since the epoch. */
  blockedUntil: number | null;
  pinBlocked: boolean;
  numberOfWrongAttempts: number;
}

export interface CredentialsRequestState extends RequestState {
  retryCredentials?: Credentials;
}

interface ConsentsRequestState extends RequestState {
  consents?: UserConsent[];
  /** False if their service has failed, and these are the last known ones. */
  areConfirmed?: boolean;
}

interface PartnersRequestState extends RequestState {
  partners?: PartnerStatus[];
}

export interface UserSlice {
  language: string;
  videoQuality: VideoQuality;
  videoHintDismissed: boolean;
  audioLanguage: string;
  subtitlesLanguage: string;
  languageChoices: LanguageChoices;
  loginRequest: CredentialsRequestState;
  refreshTokenRequest: CredentialsRequestState;
  data: UserData | null;
  /** When the last sign-in, guest sign-in or refresh succeeded, in milliseconds since the epoch. */
  date: number | null;
  profile: LegacyProfile | null;
  isGuest: boolean;
  entitlementTag: string;
  ssoData: SsoData | null;
  /** The app language last chosen under each account of this device, by user id. */
  usersAppLanguage: Record<string, string>;
  consentsRequest: ConsentsRequestState;
  updateConsentsRequest: RequestState;
  monitoringSystems: MonitoringSystem[];
  partnerStatus: PartnersRequestState;
  monitoringSystemsRequest: RequestState;
  logoutRequest: { status: RequestStatus };
  showCastModal: boolean;
  swrve_custom_user_properties: SwrveUserProperties;
  hasDevMode: boolean;
  hasPreviewMode: boolean;
  selectedEnv: BuildEnvironment;
  /**
   * The launch link that was last handled. On Android, the same process can be launched several times, each time with
   * another link.
   */
  initialDeeplinkHandled: string | null;
  /** Subtitles for the hard of hearing. */
  selectedHOH: boolean;
  collectLogs: boolean;
  selectedAudioDescription: boolean;
  widevineLevel: string | null;
  lastRefreshTimestamp: number | null;
  pinState: PinState;
}
