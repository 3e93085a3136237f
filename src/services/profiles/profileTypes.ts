import { flag, nullable, number, type Read, record, text, withDefault } from 'src/services/records/readers';

/** One of the account's profiles, as the back end sends and accepts it. */
export const readProfile = record(
  {
    /** Never empty: in the list of profiles, the empty id marks the tile that adds a profile. */
    id: text,
    name: withDefault(text, ''),
    /** The key of an avatar in the configuration. */
    avatarId: text,
    /** The account owner's profile. */
    default: flag,
    kids: flag,
    /** The highest age rating that the profile may watch, or -1 for the country's usual limit. */
    parentalLevel: nullable(number),
    audioLanguage: text,
    /** An empty text means no subtitles. */
    subtitleLanguage: text,
    appLanguage: text,
    /** This and the two fields below are null until the profile is set up. */
    displaySubtitles: nullable(flag),
    closedCaptioning: nullable(flag),
    audioDescription: nullable(flag),
  },
  'id',
);
export type Profile = Read<typeof readProfile>;

/** The fields of a profile that the client can send. The back end creates the id. */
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
