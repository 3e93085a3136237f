import { call } from 'redux-saga/effects';
import { warn } from 'src/platform/logger';
import { StorageKeys } from 'src/services/storage/storageKeys';
import { storageService } from 'src/services/storage/storageService';
import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import type { setCollectLogsActive } from '../actions';

export function* onSetCollectLogsActive({ payload: { active } }: ReturnType<typeof setCollectLogsActive>) {
  TimeTrackingService.setCollectLogs(active);
  try {
    yield call([storageService, storageService.setItem], StorageKeys.COLLECT_LOGS, String(active));
  } catch (error) {
    warn('onSetCollectLogsActive', error);
  }
}
