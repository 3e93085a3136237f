import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { call, put, select } from 'redux-saga/effects';
import { requestPrograms } from '../../programs/flows/requestPrograms';
import { selectGuideAudience } from '../../programs/guideFilters';
import type { ProgramsByChannels } from '../../programs/types';
import { type getFullDayPrograms, getFullDayProgramsFailure, getFullDayProgramsSuccess } from '../actions';

export function* onGetFullDayPrograms({ payload: { date, channelsIds }, meta }: ReturnType<typeof getFullDayPrograms>) {
  try {
    const startTime = startOfDay(date).getTime();
    const endTime = endOfDay(date).getTime();
    const audience: string = yield select(selectGuideAudience);
    const programsByChannels: ProgramsByChannels | undefined = yield call(
      requestPrograms,
      channelsIds,
      startTime,
      endTime,
    );
    if (!programsByChannels) {
      meta.onNoResponse?.();
      return;
    }
    const wholeDay = { prevStartTime: startTime, prevEndTime: endTime, startTime, endTime, programsByChannels };
    yield put(getFullDayProgramsSuccess(wholeDay, date, audience));
  } catch (error) {
    yield put(getFullDayProgramsFailure(error));
    meta.onFailure?.();
  }
}
