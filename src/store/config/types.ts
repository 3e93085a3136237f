import type {
  ApiConfig,
  AppSettings,
  CcLanguage,
  ContentConfig,
  ContentRating,
  EnvConfiguration,
  FeatureControl,
  LayoutConfig,
  UserAvatar,
} from 'src/config/types';
import type { RequestState } from '../core/types';

/** The sections are empty objects until the first configuration is loaded. */
export interface ConfigSlice {
  isLocalEnv: boolean;
  getConfigRequest: RequestState;
  featureControl: Partial<FeatureControl>;
  api: Partial<ApiConfig>;
  app: AppSettings;
  content: Partial<ContentConfig>;
  layout: Partial<LayoutConfig>;
  languages: CcLanguage[];
  streams: Record<string, never>;
  /** Milliseconds since the epoch; a built-in configuration has none. */
  lastUpdate?: number | null;
  /** True if a newer configuration is stored on the device and waits to be applied. */
  updatedConfigAvailable: boolean;
  getLanguagesRequest: RequestState;
  ccLibVersion?: string;
  /** True if the loaded configuration contains a developer passcode. */
  hasDevMode: boolean;
  isDevModeActive: boolean;
  devModeError?: string;
  /** True if the client also shows configuration that is not published yet. */
  previewMode: boolean;
  envConfiguration: EnvConfiguration;
  userProfiles?: UserAvatar[];
  contentRatings?: ContentRating[];
  allowedWrongAttempts?: string;
  wrongAttemptsLockDuration?: string;
}

export interface GetConfigPayload {
  isGuest: boolean;
  /**
   * True to use the configuration that is stored on the device, and to evaluate its display conditions again.
   * Otherwise, the configuration is requested from the service.
   */
  applyNewConditions: boolean;
}
