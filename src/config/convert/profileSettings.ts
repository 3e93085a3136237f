import type { ContentRating, UserAvatar } from 'src/config/types';

/** Avatars by their key, as the text of one JSON record. A text that cannot be read fails the configuration. */
export function getUserProfiles(text: string | null): UserAvatar[] | undefined {
  if (!text) return undefined;
  const addresses: Record<string, unknown> = JSON.parse(text);
  return Object.entries(addresses).map(([key, value]) => ({ key, value: value === null ? '' : String(value) }));
}

/**
 * One JSON text a rating. A text that cannot be read drops out alone: without any ratings a kids profile would be
 * created without a limit.
 */
export const parseContentRatings = (texts: readonly string[] | null): ContentRating[] | undefined =>
  texts?.flatMap((text) => {
    const rating = parseRating(text);
    return rating ? [rating] : [];
  });

function parseRating(text: string): ContentRating | null {
  try {
    const rating = JSON.parse(text);
    return typeof rating?.value === 'number' ? rating : null;
  } catch {
    return null;
  }
}
