import type { ContentMetadata } from './types';

const places = {
  own: (item: ContentMetadata) => item.contentProviderId,
  playback: (item: ContentMetadata) => item.playback_urls?.[0]?.contentProviderId,
  catchup: (item: ContentMetadata) => item.catchupInstance?.contentProviderId,
};

/**
 * Returns the id of the service that an item comes from. An item can contain such an id in several places. `order`
 * lists the places to look at, and the first id found is returned.
 */
export const contentProviderIdOf = (item: ContentMetadata | undefined, ...order: (keyof typeof places)[]) =>
  item && order.map((place) => places[place](item)).find(Boolean);
