import { createSelector } from 'reselect';
import type { ChannelMetadata } from 'src/services/content/types';
import { convertToObject } from '../core/convertToObject';
import { requestFailure, requestSuccess } from '../core/requestStatus';
import type { StoreState } from '../state';
import { withNewPurchases } from './newPurchases';

export const selectChannels = (state: StoreState) => state.stripe.channel.channels;
export const selectiOSDashChannels = (state: StoreState) => state.stripe.channel.iOSDashChannels;
export const selectChannelIds = createSelector(selectChannels, ({ items }) => items.flatMap(({ id }) => id ?? []));
export const selectChannelStripeRequest = (state: StoreState) => state.stripe.channel.getChannelsStripeRequest;
export const selectChannelStripeRequestSuccess = createSelector(selectChannelStripeRequest, ({ status, error }) => ({
  finished: requestSuccess(status),
  error,
}));

/**
 * Finds a channel by its id. With `iosDash`, the channel has the streams that a cast receiver plays. The list is
 * indexed only once, so frequent calls are cheap.
 */
export const selectChannelById =
  (id?: string, iosDash = false) =>
  (state: StoreState): ChannelMetadata | undefined => {
    const { items } = iosDash ? selectiOSDashChannels(state) : selectChannels(state);
    return id ? convertToObject(items, 'id')[id] : undefined;
  };
/** The address of a channel's logo, or an empty text if it has none. */
export function selectChannelLogoById(id?: string) {
  const selectChannel = selectChannelById(id);
  return (state: StoreState) => selectChannel(state)?.images?.logo ?? '';
}

export const selectContentProviders = (state: StoreState) => state.stripe.contentProviders;
export const selectContentProvidersById = (id?: string) => (state: StoreState) =>
  id ? selectContentProviders(state).find((provider) => provider.id === id) : undefined;
/** True until the content providers have loaded or failed to load. */
export const selectIfContentProvidersAwaited = ({ stripe }: StoreState) =>
  stripe.contentProviders.length === 0 &&
  !requestSuccess(stripe.contentProvidersRequest.status) &&
  !requestFailure(stripe.contentProvidersRequest.status);

/** What the user has rented or bought. Undefined while it is unknown, and possibly out of date during an outage. */
export const selectPurchasedContent = createSelector(
  ({ stripe }: StoreState) => stripe.purchasedTvods,
  ({ stripe }: StoreState) => stripe.newPurchases,
  (listed, added) => (added.length > 0 ? withNewPurchases(listed ?? [], added) : listed),
);
export const selectPurchasedContentRequest = (state: StoreState) => state.stripe.purchasedTvodsRequest;
export const selectStartPurchsedVideo = (state: StoreState) => state.stripe.purchasedVideoStarted;
