export const MAX_PROFILES = 5;
export const MAX_NAME_INPUT_LENGTH = 30;
/** Longer names are shortened where they are shown. */
export const MAX_NAME_DISPLAY_LENGTH = 15;

/** The initials that are shown for a profile without a picture. */
export function getInitialsFromName(name?: string): string {
  const words = name?.split(' ').filter(Boolean) ?? [];
  return words
    .slice(0, 2)
    .map(([firstLetter = '']) => firstLetter.toUpperCase())
    .join('');
}

export const validateProfileName = (name?: string) => !!name?.trim();
