import type { ContentRating, UserAvatar } from 'src/config/types';

/** Reads the avatars from a JSON record of keys and addresses. If the text is invalid, profiles have no avatars. */
export function getUserProfiles(text: string | null): UserAvatar[] | undefined {
  const addresses = parsed(text);
  if (typeof addresses !== 'object' || addresses === null) return undefined;
  return Object.entries(addresses).map(([key, value]) => ({ key, value: value === null ? '' : String(value) }));
}

/**
 * Reads the age ratings, each of which is a JSON text. Only an invalid text is left out, not the whole list: without
 * any ratings, a kids profile would be created without an age limit.
 */
export const parseContentRatings = (texts: readonly string[] | null): ContentRating[] | undefined =>
  texts?.flatMap((text) => {
    const rating = parsed(text) as Partial<ContentRating> | null | undefined;
    return typeof rating?.value === 'number' ? [rating as ContentRating] : [];
  });

/**
 * Returns undefined for invalid JSON, because an error here would make the whole configuration fail for every viewer.
 */
function parsed(text: string | null): unknown {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}
