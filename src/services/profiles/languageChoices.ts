import type { Profile } from './profileTypes';

interface LanguageChoice {
  language: string;
  /** The profile's own language at the time of the choice. */
  insteadOf: string;
}

type LanguageSetting = 'audioLanguage' | 'subtitleLanguage';

/** The languages that were last used on this device, by profile and setting. */
export type LanguageChoices = Readonly<Record<string, LanguageChoice>>;

const keyOf = ({ id }: Profile, setting: LanguageSetting) => `${id} ${setting}`;

export const withChoice = (
  choices: LanguageChoices,
  profile: Profile,
  setting: LanguageSetting,
  language: string,
): LanguageChoices => ({
  ...choices,
  [keyOf(profile, setting)]: { language, insteadOf: profile[setting] ?? '' },
});

/**
 * Returns the language that was last chosen for a profile. The choice no longer applies if the profile itself has got
 * another language since then, for example on another device.
 */
export function findChoice(choices: LanguageChoices, profile: Profile, setting: LanguageSetting): string | undefined {
  const choice = choices[keyOf(profile, setting)];
  return choice?.insteadOf === (profile[setting] ?? '') ? choice.language : undefined;
}
