import { call, put } from 'redux-saga/effects';
import { warn } from 'src/platform/logger';
import type { StripeData } from 'src/services/content/types';
import { getStripeData } from 'src/services/data-manager/pages';
import { type getEpg, setChannels } from '../actions';

export function* onGetEpg({ payload }: ReturnType<typeof getEpg>) {
  try {
    const channels: StripeData | undefined = yield call(getStripeData, { dataSource: payload.channelsDatasource });
    if (channels) yield put(setChannels(channels.items));
  } catch (error) {
    warn('onGetEpg', error);
  }
}
