import type { Profile } from 'src/services/profiles/profileTypes';

export interface ProfileRequest {
  accessToken: string;
  url: string;
}

/** What the back end takes of a profile: it gives out the id itself. */
export type ProfileData = Partial<Omit<Profile, 'id'>>;
