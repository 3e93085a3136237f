import { flag, number, or, orNull, type Read, record, text } from 'src/services/records/readers';

/** One of the account's viewer profiles, as the back end sends and takes it. */
export const readProfile = record(
  {
    /** Never empty: the tile that adds a profile has the empty id. */
    id: text,
    name: or(text, ''),
    /** Key of an avatar of the configuration. */
    avatarId: text,
    /** The account owner's profile. */
    default: flag,
    kids: flag,
    /** The highest age rating the profile may watch; -1 for the country's default. */
    parentalLevel: orNull(number),
    audioLanguage: text,
    /** The empty text for no subtitles. */
    subtitleLanguage: text,
    appLanguage: text,
    /** Null, like the two below, until the profile is set up. */
    displaySubtitles: orNull(flag),
    closedCaptioning: orNull(flag),
    audioDescription: orNull(flag),
  },
  'id',
);
export type Profile = Read<typeof readProfile>;

/** What the back end takes of a profile: it gives out the id itself. */
export type ProfileData = Partial<Omit<Profile, 'id'>>;

/** The kind of a profile, as analytics name it. */
export const PROFILE_TYPE = { DEFAULT: 'default', STANDARD: 'standard', KIDS: 'kids' } as const;
export type PROFILE_TYPE = (typeof PROFILE_TYPE)[keyof typeof PROFILE_TYPE];

/** How a profile came to be the active one, as analytics name it. */
export const ACTIVATION_TYPE = {
  AUTO_REMEMBER: 'auto_remember',
  AUTO_DEFAULT: 'auto_default',
  USER_SELECTION: 'user_selection',
  USER_SWITCH: 'user_switch',
} as const;
export type ACTIVATION_TYPE = (typeof ACTIVATION_TYPE)[keyof typeof ACTIVATION_TYPE];

export function getProfileType({ kids, default: isOwner }: Pick<Profile, 'kids' | 'default'>): PROFILE_TYPE {
  if (kids) return PROFILE_TYPE.KIDS;
  return isOwner ? PROFILE_TYPE.DEFAULT : PROFILE_TYPE.STANDARD;
}
