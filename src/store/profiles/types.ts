/** One of the account's viewer profiles, as the back end sends and takes it. */
export interface Profile {
  /** Never empty: the tile that adds a profile has the empty id. */
  id: string;
  name: string;
  /** Key of an avatar of the configuration. */
  avatarId?: string;
  /** The account owner's profile. */
  default?: boolean;
  kids?: boolean;
  /** The highest age rating the profile may watch; -1 for the country's default. */
  parentalLevel?: number | null;
  audioLanguage?: string;
  /** The empty text for no subtitles. */
  subtitleLanguage?: string;
  appLanguage?: string;
  /** Null, like the two below, until the profile is set up. */
  displaySubtitles?: boolean | null;
  closedCaptioning?: boolean | null;
  audioDescription?: boolean | null;
}

export interface ProfilesSlice {
  profiles?: Profile[];
  activeProfile?: Profile;
  /** Whether the account's profiles have been set up. */
  initialized: boolean;
  /** The back end reported that the profile in use no longer exists. */
  profileDeletedError: boolean;
  exitKidsModalVisible: boolean;
  isRememberMeActive: boolean;
  rememberProfileId?: string;
  /** The active profile's kids flag was changed: the configuration must be loaded again before it is used. */
  needsReload: boolean;
}
