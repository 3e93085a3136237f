import { call, delay, fork, put, select } from 'redux-saga/effects';
import type { DataSource } from 'src/config/types';
import { isIos } from 'src/platform/os';
import { getChannelList } from 'src/services/data-manager/channels';
import type { StripeRequest } from 'src/services/data-manager/pages';
import { askAgainLater } from 'src/services/lastReplies/askAgainLater';
import { store } from '../../core/store';
import { getPrograms } from '../../programs/actions';
import { selectLanguage, selectUserCountryCode, selectUserEntitlementTag } from '../../user/selectors';
import {
  getChannelsStripe,
  getChannelsStripeFailure,
  getChannelsStripeRequest,
  getChannelsStripeSuccess,
  getIOSDashChannelsStripeSuccess,
} from '../actions';
import { selectChannelIds } from '../selectors';

/** The whole list comes at once. */
const MAX_CHANNELS = 1000;

type ChannelList = Awaited<ReturnType<typeof getChannelList>>;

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
  const loadAgain = () => store.dispatch(getChannelsStripe(payload.dataSource));
  try {
    const { channels, isFresh }: ChannelList = yield call(getChannelList, request);
    const isComplete = !isIos() || (yield* loadReceiverChannels(request));
    const known: string[] = yield select(selectChannelIds);
    yield put(getChannelsStripeSuccess(channels));
    if (!isFresh || !isComplete) yield call(askAgainLater, 'channels', loadAgain);
    // Each further attempt during an outage brings the same channels, whose programmes have been asked for.
    if (isFresh || known.length === 0) yield fork(loadPrograms);
    meta.onSuccess?.();
  } catch (error) {
    yield put(getChannelsStripeFailure(error));
    meta.onFailure?.();
  }
}

/** Only casting needs them, so that nobody waits for television because they can't be had. */
function* loadReceiverChannels(request: StripeRequest) {
  try {
    const { channels, isFresh }: ChannelList = yield call(getChannelList, { ...request, forceStreamType: 'DASH' });
    yield put(getIOSDashChannelsStripeSuccess(channels));
    return isFresh;
  } catch {
    return false;
  }
}
