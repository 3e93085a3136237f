import { call } from 'redux-saga/effects';
import { warn } from 'src/platform/logger';
import { collectLogs } from 'src/services/storage/collectLogs';
import type { setCollectLogsActive } from '../actions';

export function* onSetCollectLogsActive({ payload: { active } }: ReturnType<typeof setCollectLogsActive>) {
  try {
    yield call(collectLogs.switchTo, active);
  } catch (error) {
    warn('onSetCollectLogsActive', error);
  }
}
