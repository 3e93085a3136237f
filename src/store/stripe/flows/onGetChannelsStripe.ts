import { all, call, delay, fork, put, select } from 'redux-saga/effects';
import type { DataSource } from 'src/config/types';
import { isIos } from 'src/platform/os';
import { getChannelList } from 'src/services/data-manager/channels';
import type { StripeRequest } from 'src/services/data-manager/pages';
import { noteRequest } from 'src/services/refresh/requestTimes';
import { retryLater } from 'src/services/responseCache/retryLater';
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

/** Higher than the number of channels, so that one request loads the whole list. */
const MAX_CHANNELS = 1000;

type ChannelList = Awaited<ReturnType<typeof getChannelList>>;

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
  const loadAgain = () => store.dispatch(getChannelsStripe(payload.dataSource));
  try {
    // iOS needs two lists. They are requested at the same time, because the start waits for both. If the service
    // doesn't respond, two requests one after the other would delay the start twice as long.
    const [{ channels, isFresh }, isComplete]: [ChannelList, boolean] = yield all([
      call(getChannelList, request),
      isIos() ? call(loadReceiverChannels, request) : true,
    ]);
    const known: string[] = yield select(selectChannelIds);
    yield put(getChannelsStripeSuccess(channels));
    if (!isFresh || !isComplete) yield call(retryLater, 'channels', loadAgain);
    // During an outage, every new attempt returns the same stored channels. Their programmes have already been
    // requested.
    if (isFresh || known.length === 0) yield fork(loadPrograms);
    meta.onSuccess?.();
  } catch (error) {
    yield put(getChannelsStripeFailure(error));
    meta.onFailure?.();
  }
}

/**
 * Loads the channels again with the streams that a cast receiver plays. Returns false if that should be repeated later.
 * A failure here doesn't fail the whole request, because only casting needs these streams.
 */
function* loadReceiverChannels(request: StripeRequest) {
  try {
    const { channels, isFresh }: ChannelList = yield call(getChannelList, { ...request, forceStreamType: 'DASH' });
    yield put(getIOSDashChannelsStripeSuccess(channels));
    return isFresh;
  } catch {
    return false;
  }
}
