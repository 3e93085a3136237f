import type { ContentRating, UserAvatar } from 'src/config/types';

/** Avatars by their key, as the text of one JSON record. Without a readable text, profiles have no avatars. */
export function getUserProfiles(text: string | null): UserAvatar[] | undefined {
  const addresses = parsed(text);
  if (typeof addresses !== 'object' || addresses === null) return undefined;
  return Object.entries(addresses).map(([key, value]) => ({ key, value: value === null ? '' : String(value) }));
}

/**
 * One JSON text a rating. A text that cannot be read drops out alone: without any ratings a kids profile would be
 * created without a limit.
 */
export const parseContentRatings = (texts: readonly string[] | null): ContentRating[] | undefined =>
  texts?.flatMap((text) => {
    const rating = parsed(text) as Partial<ContentRating> | null | undefined;
    return typeof rating?.value === 'number' ? [rating as ContentRating] : [];
  });

/** Nothing for a text that is no JSON: it must not cost every viewer the whole configuration. */
function parsed(text: string | null): unknown {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}
