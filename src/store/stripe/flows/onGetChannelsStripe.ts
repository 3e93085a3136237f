import { call, delay, fork, put, select } from 'redux-saga/effects';
import type { DataSource } from 'src/config/types';
import { isIos } from 'src/platform/os';
import type { StripeData } from 'src/services/content/types';
import { getStripeData } from 'src/services/data-manager/pages';
import { getPrograms } from '../../programs/actions';
import { selectLanguage, selectUserCountryCode, selectUserEntitlementTag } from '../../user/selectors';
import {
  type getChannelsStripe,
  getChannelsStripeFailure,
  getChannelsStripeRequest,
  getChannelsStripeSuccess,
  getIOSDashChannelsStripeSuccess,
} from '../actions';
import { selectChannelIds } from '../selectors';

/** The whole list comes at once. */
const MAX_CHANNELS = 1000;

/** A configuration without a channel route has no live TV: its readers still expect a list. */
const noChannels: StripeData = { size: 0, total_items: 0, items: [] };

/** Only the player reads them, and it asks for what it lacks. They are long: the first page goes before. */
const PROGRAMS_WAIT_MS = 3000;

function* loadPrograms() {
  yield delay(PROGRAMS_WAIT_MS);
  // Of the moment: a logout has emptied the list, and nobody is left to ask for.
  const channelIds: string[] = yield select(selectChannelIds);
  if (channelIds.length > 0) yield put(getPrograms(Date.now(), channelIds));
}

export function* onGetChannelsStripe({ payload, meta }: ReturnType<typeof getChannelsStripe>) {
  const entitlementTag: string = yield select(selectUserEntitlementTag);
  const language: string = yield select(selectLanguage);
  const country: string = yield select(selectUserCountryCode);
  yield put(getChannelsStripeRequest());
  if (!payload.dataSource) return;

  const dataSource: DataSource = {
    ...payload.dataSource,
    params: { filter: [`country[${country}]`, `language[${language}]`] },
  };
  const request = { dataSource, entitlementTag, limit: MAX_CHANNELS };
  try {
    const channels: StripeData | undefined = yield call(getStripeData, request);
    if (isIos()) {
      const dashChannels: StripeData | undefined = yield call(getStripeData, { ...request, forceStreamType: 'DASH' });
      yield put(getIOSDashChannelsStripeSuccess(dashChannels ?? noChannels));
    }
    yield put(getChannelsStripeSuccess(channels ?? noChannels));
    yield fork(loadPrograms);
    meta.onSuccess?.();
  } catch (error) {
    yield put(getChannelsStripeFailure(error));
    meta.onFailure?.();
  }
}
