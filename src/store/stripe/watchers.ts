import { takeEvery, takeLatest } from 'redux-saga/effects';
import * as type from './actions';
import { awaitPurchasedContent } from './flows/awaitPurchasedContent';
import { cachePurchases } from './flows/cachePurchases';
import { onGetChannelsStripe } from './flows/onGetChannelsStripe';
import { onGetContentProviders } from './flows/onGetContentProviders';
import { onGetPurchasedContent } from './flows/onGetPurchasedContent';
import { onStartPurchasedVideo } from './flows/onStartPurchasedVideo';

export const stripeWatchers = [
  () => takeLatest(type.GET_CHANNELS_STRIPE, onGetChannelsStripe),
  () => takeLatest(type.GET_CONTENT_PROVIDERS, onGetContentProviders),
  () => takeLatest(type.GET_PURCHASED_CONTENT, onGetPurchasedContent),
  () => takeEvery(type.GET_PURCHASED_CONTENT, awaitPurchasedContent),
  () => takeEvery([type.GET_PURCHASED_CONTENT_SUCCESS, type.ADD_PURCHASE], cachePurchases),
  () => takeLatest(type.START_PURCHASED_CONTENT, onStartPurchasedVideo),
];
