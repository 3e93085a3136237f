import { all, call, delay, fork, put, select } from 'redux-saga/effects';
import type { DataSource } from 'src/config/types';
import { isIos } from 'src/platform/os';
import type { ChannelMetadata, StripeData } from 'src/services/content/types';
import { type ChannelList, getChannelList } from 'src/services/data-manager/channels';
import type { StripeRequest } from 'src/services/data-manager/pages';
import { noteRequest } from 'src/services/refresh/requestTimes';
import { retryLater } from 'src/services/responseCache/retryLater';
import { store } from '../../core/store';
import type { StoreAction } from '../../core/types';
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

/** Higher than the number of channels, so that one request loads the whole list. */
const MAX_CHANNELS = 1000;

type Outcome = Pick<ChannelList, 'isFresh' | 'slowResponse'>;

/**
 * The time before the current programmes of all channels are requested. Their response is long and would delay the
 * first page. Only players use these programmes, and they request missing ones themselves.
 */
const PROGRAMS_WAIT_MS = 3000;

function* loadPrograms() {
  yield delay(PROGRAMS_WAIT_MS);
  const channelIds: string[] = yield select(selectChannelIds);
  if (channelIds.length > 0) yield put(getPrograms(Date.now(), channelIds));
}

export function* onGetChannelsStripe({ payload, meta }: ReturnType<typeof getChannelsStripe>) {
  const entitlementTag: string = yield select(selectUserEntitlementTag);
  const language: string = yield select(selectLanguage);
  const country: string = yield select(selectUserCountryCode);
  yield put(getChannelsStripeRequest());
  if (!payload.dataSource) return;
  noteRequest('channels');

  const dataSource: DataSource = {
    ...payload.dataSource,
    params: { filter: [`country[${country}]`, `language[${language}]`] },
  };
  const request = { dataSource, entitlementTag, limit: MAX_CHANNELS };
  try {
    // iOS needs two lists. They are requested at the same time, because the start waits for both. If the service
    // doesn't respond, two requests one after the other would delay the start twice as long.
    const [list, receiverList]: [ChannelList, Outcome] = yield all([
      call(getChannelList, request),
      isIos() ? call(loadReceiverChannels, request) : { isFresh: true },
    ]);
    const known: string[] = yield select(selectChannelIds);
    yield put(getChannelsStripeSuccess(list.channels));
    // During an outage, every new attempt returns the same stored channels. Their programmes have already been
    // requested.
    if (list.isFresh || known.length === 0) yield fork(loadPrograms);
    meta.onSuccess?.();
    const areLoaded: boolean[] = yield all([
      call(storeSlowChannels, list, getChannelsStripeSuccess),
      call(storeSlowChannels, receiverList, getIOSDashChannelsStripeSuccess),
    ]);
    const loadAgain = () => store.dispatch(getChannelsStripe(payload.dataSource));
    if (areLoaded.includes(false)) yield call(retryLater, 'channels', loadAgain);
  } catch (error) {
    yield put(getChannelsStripeFailure(error));
    meta.onFailure?.();
  }
}

/**
 * Loads the channels again with the streams that a cast receiver plays. A failure here doesn't fail the whole request,
 * because only casting needs these streams.
 */
function* loadReceiverChannels(request: StripeRequest) {
  try {
    const list: ChannelList = yield call(getChannelList, { ...request, forceStreamType: 'DASH' });
    yield put(getIOSDashChannelsStripeSuccess(list.channels));
    return list;
  } catch {
    return { isFresh: false };
  }
}

/** Waits for a list that is only slow, and stores it. Returns false if the list has to be requested again. */
function* storeSlowChannels(
  { isFresh, slowResponse }: Outcome,
  toAction: (channels: StripeData<ChannelMetadata>) => StoreAction,
): Generator<unknown, boolean, StripeData | undefined> {
  const channels = yield slowResponse;
  if (channels) yield put(toAction(channels));
  return isFresh || !!channels;
}
