import { change, injectReducer } from '../core/injectReducer';
import { keepUnchanged } from '../core/keepUnchanged';
import { failed, idle, pending, succeeded } from '../core/requestState';
import { LOGOUT_SUCCESS } from '../user/actions';
import * as type from './actions';
import { newPurchasesToKeep } from './newPurchases';
import type { StripeSlice } from './types';

const initialState: StripeSlice = {
  channel: {
    channels: { size: 0, total_items: 0, items: [] },
    getChannelsStripeRequest: idle,
    iOSDashChannels: { size: 0, total_items: 0, items: [] },
  },
  contentProviders: [],
  contentProvidersRequest: idle,
  purchasedVideoStarted: idle,
  purchasedTvods: undefined,
  purchasedTvodsRequest: idle,
  newPurchases: [],
};

const changeChannel = <Payload>(
  changes: (payload: Payload, channel: StripeSlice['channel']) => Partial<StripeSlice['channel']>,
) =>
  change<StripeSlice, Payload>((payload, { channel }) => ({ channel: { ...channel, ...changes(payload, channel) } }));

// If a request fails, the list from the previous one stays in the store.
export const stripeReducer = injectReducer<StripeSlice>(initialState, {
  [type.GET_CHANNELS_STRIPE_REQUEST]: changeChannel(() => ({ getChannelsStripeRequest: pending })),
  [type.GET_CHANNELS_STRIPE_SUCCESS]: changeChannel(({ data }, { channels }) => ({
    channels: keepUnchanged(channels, data),
    getChannelsStripeRequest: succeeded,
  })),
  [type.GET_CHANNELS_STRIPE_FAILURE]: changeChannel(({ error }) => ({ getChannelsStripeRequest: failed(error) })),
  [type.GET_IOS_DASH_CHANNELS_SUCCESS]: changeChannel(({ data }) => ({ iOSDashChannels: data })),
  [type.GET_CONTENT_PROVIDERS_REQUEST]: change(() => ({ contentProvidersRequest: pending })),
  [type.GET_CONTENT_PROVIDERS_SUCCESS]: change(({ data }, { contentProviders }) => ({
    contentProviders: keepUnchanged(contentProviders, data),
    contentProvidersRequest: succeeded,
  })),
  [type.GET_CONTENT_PROVIDERS_FAILURE]: change(({ error }) => ({ contentProvidersRequest: failed(error) })),
  [type.RESTORE_PURCHASES]: change(({ purchases }) => ({
    purchasedTvods: purchases.filter(({ paidMs }) => !paidMs),
    newPurchases: purchases.filter(({ paidMs }) => paidMs),
  })),
  [type.GET_PURCHASED_CONTENT_REQUEST]: change(() => ({ purchasedTvodsRequest: pending })),
  [type.GET_PURCHASED_CONTENT_SUCCESS]: change(({ data, receivedMs }, { purchasedTvods, newPurchases }) => ({
    purchasedTvods: keepUnchanged(purchasedTvods, data.activeTvods),
    newPurchases: keepUnchanged(newPurchases, newPurchasesToKeep(newPurchases, data.activeTvods, receivedMs)),
    purchasedTvodsRequest: succeeded,
  })),
  [type.GET_PURCHASED_CONTENT_ERROR]: change(({ error }) => ({ purchasedTvodsRequest: failed(error) })),
  [type.ADD_PURCHASE]: change(({ purchase }, { newPurchases }) => ({ newPurchases: [...newPurchases, purchase] })),
  [type.START_PURCHASED_CONTENT_REQUEST]: change(() => ({ purchasedVideoStarted: pending })),
  [type.START_PURCHASED_CONTENT_SUCCESS]: change(() => ({ purchasedVideoStarted: succeeded })),
  [type.START_PURCHASED_CONTENT_ERROR]: change(({ error }) => ({ purchasedVideoStarted: failed(error) })),
  [LOGOUT_SUCCESS]: () => initialState,
});
