import { call, put, select } from 'redux-saga/effects';
import { selectEpgChunkTimeLength } from '../../config/selectors';
import { type getPrograms, getProgramsFailure, getProgramsRequest, getProgramsSuccess } from '../actions';
import { noteProgramsRequest } from '../programsAge';
import type { ProgramsByChannels } from '../types';
import { windowOfDay } from '../windowOfDay';
import { requestPrograms } from './requestPrograms';

export function* onGetPrograms({ payload, meta }: ReturnType<typeof getPrograms>) {
  try {
    yield put(getProgramsRequest());
    const lengthMs: number = yield select(selectEpgChunkTimeLength);
    const window = windowOfDay(payload.rectangleTime, lengthMs, Date.now());
    if (!window) return;
    noteProgramsRequest(payload.channelsIds);
    const programsByChannels: ProgramsByChannels | undefined = yield call(
      requestPrograms,
      payload.channelsIds,
      window.startTime,
      window.endTime,
    );
    if (!programsByChannels) return;
    const programsRectangle = { ...window, programsByChannels };
    yield put(getProgramsSuccess(programsRectangle));
    meta.onSuccess?.(programsRectangle);
  } catch (error) {
    yield put(getProgramsFailure(error));
    meta.onFailure?.();
  }
}
