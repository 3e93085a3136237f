import type { ContentMetadata } from './types';

const places = {
  own: (item: ContentMetadata) => item.contentProviderId,
  playback: (item: ContentMetadata) => item.playback_urls?.[0]?.contentProviderId,
  catchup: (item: ContentMetadata) => item.catchupInstance?.contentProviderId,
};

/** The service that an item comes from. An item may name several: who asks says which of the places counts first. */
export const contentProviderIdOf = (item: ContentMetadata | undefined, ...order: (keyof typeof places)[]) =>
  item && order.map((place) => places[place](item)).find(Boolean);
