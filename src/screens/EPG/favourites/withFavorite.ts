/** The list with or without a channel. A new favourite comes last. */
export function withFavorite(channelIds: readonly string[], channelId: string, isFavorite: boolean): string[] {
  const others = channelIds.filter((id) => String(id) !== String(channelId));
  return isFavorite ? [...others, channelId] : others;
}
