import { injectReducer } from '../core/injectReducer';
import { type RequestState, RequestStatus, type StoreAction } from '../core/types';
import { LOGOUT_SUCCESS } from '../user/actions';
import * as type from './actions';
import type { StripeSlice } from './types';

const idle: RequestState = { status: RequestStatus.IDLE, error: null };
const pending: RequestState = { status: RequestStatus.PENDING, error: null };
const succeeded: RequestState = { status: RequestStatus.SUCCESS, error: null };
const failed = (error: unknown): RequestState => ({ status: RequestStatus.FAILURE, error });

const initialState: StripeSlice = {
  channel: {
    channels: { size: 0, total_items: 0, items: [] },
    getChannelsStripeRequest: idle,
    iOSDashChannels: { size: 0, total_items: 0, items: [] },
  },
  contentProviders: [],
  contentProvidersRequest: idle,
  purchasedVideoStarted: idle,
  purchasedTvods: [],
};

/** A handler that names only what changes. */
const change =
  (changes: (payload: any) => Partial<StripeSlice>) =>
  (state: StripeSlice, { payload }: StoreAction): StripeSlice => ({ ...state, ...changes(payload) });

const changeChannel =
  (changes: (payload: any) => Partial<StripeSlice['channel']>) =>
  (state: StripeSlice, { payload }: StoreAction): StripeSlice => ({
    ...state,
    channel: { ...state.channel, ...changes(payload) },
  });

// A failed load keeps the list of the last one. The purchases have no request state: their failure changes nothing.
export const stripeReducer = injectReducer(initialState, {
  [type.GET_CHANNELS_STRIPE_REQUEST]: changeChannel(() => ({ getChannelsStripeRequest: pending })),
  [type.GET_CHANNELS_STRIPE_SUCCESS]: changeChannel(({ data }) => ({
    channels: data,
    getChannelsStripeRequest: succeeded,
  })),
  [type.GET_CHANNELS_STRIPE_FAILURE]: changeChannel(({ error }) => ({ getChannelsStripeRequest: failed(error) })),
  [type.GET_IOS_DASH_CHANNELS_SUCCESS]: changeChannel(({ data }) => ({ iOSDashChannels: data })),
  [type.GET_CONTENT_PROVIDERS_REQUEST]: change(() => ({ contentProvidersRequest: pending })),
  [type.GET_CONTENT_PROVIDERS_SUCCESS]: change(({ data }) => ({
    contentProviders: data,
    contentProvidersRequest: succeeded,
  })),
  [type.GET_CONTENT_PROVIDERS_FAILURE]: change(({ error }) => ({ contentProvidersRequest: failed(error) })),
  [type.GET_PURCHASED_CONTENT_SUCCESS]: change(({ data }) => ({ purchasedTvods: data?.activeTvods })),
  [type.START_PURCHASED_CONTENT_REQUEST]: change(() => ({ purchasedVideoStarted: pending })),
  [type.START_PURCHASED_CONTENT_SUCCESS]: change(() => ({ purchasedVideoStarted: succeeded })),
  [type.START_PURCHASED_CONTENT_ERROR]: change(({ error }) => ({ purchasedVideoStarted: failed(error) })),
  [LOGOUT_SUCCESS]: () => initialState,
});
