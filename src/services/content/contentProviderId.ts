import type { ContentMetadata } from './types';

const places = {
  own: (item: ContentMetadata) => item.contentProviderId,
  playback: (item: ContentMetadata) => item.playback_urls?.[0]?.contentProviderId,
  catchup: (item: ContentMetadata) => item.catchupInstance?.contentProviderId,
};

/** The id of the service that an item comes from. An item can contain several ids: `order` says which one to prefer. */
export const contentProviderIdOf = (item: ContentMetadata | undefined, ...order: (keyof typeof places)[]) =>
  item && order.map((place) => places[place](item)).find(Boolean);
