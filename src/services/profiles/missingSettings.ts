import type { Profile, ProfileData } from './profileTypes';

const languages = ['audioLanguage', 'appLanguage', 'subtitleLanguage'] as const;
const switches = ['displaySubtitles', 'closedCaptioning', 'audioDescription'] as const;

/**
 * Default values for the settings that a new profile still lacks. The back end sends null for a switch that was never
 * set.
 */
export function missingSettings(profile: Profile, language: string): ProfileData {
  return {
    name: profile.name,
    ...Object.fromEntries(languages.filter((field) => !profile[field]).map((field) => [field, language])),
    ...Object.fromEntries(switches.filter((field) => profile[field] === null).map((field) => [field, false])),
  };
}
