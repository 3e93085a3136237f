/** The attributes of analytics events about profiles. */
import { getProfileType, PROFILE_TYPE, type Profile, type ProfileData } from './profileTypes';

const settingsOf = (profile: ProfileData) => ({
  avatar_id: profile.avatarId,
  audio_language: profile.audioLanguage,
  app_language: profile.appLanguage,
  subtitle_language: profile.subtitleLanguage,
  display_subtitles: !!profile.displaySubtitles,
  closed_captions: !!profile.closedCaptioning,
  parental_level: profile.parentalLevel,
  audio_description: !!profile.audioDescription,
});

export const createdAttributes = (profile: Profile) => ({
  profile_id: profile.id,
  profile_type: getProfileType(profile),
  ...settingsOf(profile),
});

export const updatedAttributes = (
  profileId: string,
  stored: Profile | undefined,
  changes: ProfileData,
  isActive: boolean,
) => ({
  profile_id: profileId,
  profile_type: typeAfter(changes, stored),
  active_profile: isActive,
  ...settingsOf({ ...stored, ...changes }),
  avatar_id: { ...stored, ...changes }.avatarId ?? null,
});

/**
 * The type of a profile after a change, for the event that reports the change. In this event, the account owner's
 * profile always has the type "default", even if it is a kids profile.
 */
function typeAfter(changes: ProfileData, stored?: Profile): PROFILE_TYPE {
  if (stored?.default) return PROFILE_TYPE.DEFAULT;
  return getProfileType({ kids: 'kids' in changes ? changes.kids : stored?.kids });
}
