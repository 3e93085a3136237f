import type { Profile } from 'src/store/profiles/types';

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
