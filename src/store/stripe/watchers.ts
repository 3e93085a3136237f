/*
 * Connects this slice's actions to the flows that handle them. An entry is a function that creates
 * its watcher only when called, so loading the module starts nothing.
 */
import { takeEvery } from 'redux-saga/effects';
import { takeLatestForAllCallers, takeLatestForViewer } from '../core/takeLatestForViewer';
import * as type from './actions';
import { cachePurchases } from './flows/cachePurchases';
import { onGetChannelsStripe } from './flows/onGetChannelsStripe';
import { onGetContentProviders } from './flows/onGetContentProviders';
import { onGetPurchasedContent } from './flows/onGetPurchasedContent';
import { onStartPurchasedVideo } from './flows/onStartPurchasedVideo';

/**
 * `takeEvery` lets the `cachePurchases` runs overlap, so a purchase added right after a loaded
 * list doesn't cancel the run for that list.
 */
export const stripeWatchers = [
  () => takeLatestForAllCallers(type.GET_CHANNELS_STRIPE, onGetChannelsStripe),
  () => takeLatestForViewer(type.GET_CONTENT_PROVIDERS, onGetContentProviders),
  () => takeLatestForAllCallers(type.GET_PURCHASED_CONTENT, onGetPurchasedContent),
  () => takeEvery([type.GET_PURCHASED_CONTENT_SUCCESS, type.ADD_PURCHASE], cachePurchases),
  () => takeLatestForViewer(type.START_PURCHASED_CONTENT, onStartPurchasedVideo),
];
