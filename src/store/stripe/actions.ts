import type { DataSource } from 'src/config/types';
import type { ChannelMetadata, StripeData } from 'src/services/content/types';
import type { ContentProvider } from 'src/services/data-manager/partners';
import type { ActiveTvod } from 'src/services/data-manager/purchases';

export const GET_CHANNELS_STRIPE = 'stripe::GET_CHANNELS_STRIPE' as const;
export const GET_CHANNELS_STRIPE_REQUEST = 'config::GET_CHANNELS_STRIPE_REQUEST' as const;
export const GET_CHANNELS_STRIPE_SUCCESS = 'config::GET_CHANNELS_STRIPE_SUCCESS' as const;
export const GET_CHANNELS_STRIPE_FAILURE = 'config::GET_CHANNELS_STRIPE_FAILURE' as const;
export const GET_IOS_DASH_CHANNELS_SUCCESS = 'config::GET_IOS_DASH_CHANNELS_SUCCESS' as const;
export const GET_CONTENT_PROVIDERS = 'stripe::GET_CONTENT_PROVIDERS' as const;
export const GET_CONTENT_PROVIDERS_REQUEST = 'stripe::GET_CONTENT_PROVIDERS_REQUEST' as const;
export const GET_CONTENT_PROVIDERS_SUCCESS = 'stripe::GET_CONTENT_PROVIDERS_SUCCESS' as const;
export const GET_CONTENT_PROVIDERS_FAILURE = 'stripe::GET_CONTENT_PROVIDERS_FAILURE' as const;
export const GET_PURCHASED_CONTENT = 'GET_PURCHASED_CONTENT' as const;
export const GET_PURCHASED_CONTENT_REQUEST = 'GET_PURCHASED_CONTENT_REQUEST' as const;
export const GET_PURCHASED_CONTENT_SUCCESS = 'GET_PURCHASED_CONTENT_SUCCESS' as const;
export const GET_PURCHASED_CONTENT_ERROR = 'GET_PURCHASED_CONTENT_ERROR' as const;
export const RESTORE_PURCHASES = 'stripe::RESTORE_PURCHASES' as const;
export const ADD_PURCHASE = 'stripe::ADD_PURCHASE' as const;
export const START_PURCHASED_CONTENT = 'START_PURCHASED_CONTENT' as const;
export const START_PURCHASED_CONTENT_REQUEST = 'START_PURCHASED_CONTENT_REQUEST' as const;
export const START_PURCHASED_CONTENT_SUCCESS = 'START_PURCHASED_CONTENT_SUCCESS' as const;
export const START_PURCHASED_CONTENT_ERROR = 'START_PURCHASED_CONTENT_ERROR' as const;

interface LoadCallbacks {
  onSuccess?: () => void;
  onFailure?: () => void;
}

/** Loads the channel list and what runs on the channels now. */
export const getChannelsStripe = (dataSource: DataSource | undefined, meta: LoadCallbacks = {}) => ({
  type: GET_CHANNELS_STRIPE,
  payload: { dataSource },
  meta,
});
export const getChannelsStripeRequest = () => ({ type: GET_CHANNELS_STRIPE_REQUEST });
export const getChannelsStripeSuccess = (data: StripeData<ChannelMetadata>) => ({
  type: GET_CHANNELS_STRIPE_SUCCESS,
  payload: { data },
});
export const getChannelsStripeFailure = (error: unknown) => ({
  type: GET_CHANNELS_STRIPE_FAILURE,
  payload: { error },
});
export const getIOSDashChannelsStripeSuccess = (data: StripeData<ChannelMetadata>) => ({
  type: GET_IOS_DASH_CHANNELS_SUCCESS,
  payload: { data },
});

export const getContentProviders = () => ({ type: GET_CONTENT_PROVIDERS });
export const getContentProvidersRequest = () => ({ type: GET_CONTENT_PROVIDERS_REQUEST });
export const getContentProvidersSuccess = (data: ContentProvider[]) => ({
  type: GET_CONTENT_PROVIDERS_SUCCESS,
  payload: { data },
});
export const getContentProvidersFailure = (error: unknown) => ({
  type: GET_CONTENT_PROVIDERS_FAILURE,
  payload: { error },
});

/** `onDone` is called when the purchases have loaded or failed to load. */
export const getPurchasedContent = ({ onDone }: { onDone?: () => void } = {}) => ({
  type: GET_PURCHASED_CONTENT,
  meta: { onSuccess: onDone, onFailure: onDone },
});
export const requestPurchasedContent = () => ({ type: GET_PURCHASED_CONTENT_REQUEST });
export const getPurchasedContentsSuccess = (data: { activeTvods: ActiveTvod[] }, receivedMs = Date.now()) => ({
  type: GET_PURCHASED_CONTENT_SUCCESS,
  payload: { data, receivedMs },
});
export const getPurchasedContentFailure = (error: unknown) => ({
  type: GET_PURCHASED_CONTENT_ERROR,
  payload: { error },
});

/** Restores the purchases that the last run has stored on the device. */
export const restorePurchases = (purchases: ActiveTvod[]) => ({ type: RESTORE_PURCHASES, payload: { purchases } });
/** Adds a title that the user has just paid for in this client. */
export const addPurchase = (purchase: ActiveTvod) => ({ type: ADD_PURCHASE, payload: { purchase } });

/** Reports that a rented or bought title has started to play. */
export const startPurchasedVideo = (assetId: string) => ({ type: START_PURCHASED_CONTENT, payload: { assetId } });
export const startPurchasedVideoRequest = () => ({ type: START_PURCHASED_CONTENT_REQUEST });
export const startPurchasedVideoSuccess = () => ({ type: START_PURCHASED_CONTENT_SUCCESS });
export const startPurchasedVideoFailure = (error: unknown) => ({
  type: START_PURCHASED_CONTENT_ERROR,
  payload: { error },
});
