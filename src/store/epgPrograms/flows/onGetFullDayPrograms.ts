import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { call, put, select } from 'redux-saga/effects';
import { selectEpgChunkSize } from '../../config/selectors';
import { requestPrograms } from '../../programs/flows/requestPrograms';
import { selectGuideAudience } from '../../programs/guideFilters';
import type { ProgramsByChannels, programsRectangle } from '../../programs/types';
import { type getFullDayPrograms, getFullDayProgramsFailure, getFullDayProgramsSuccess } from '../actions';
import { nextPortion } from '../nextPortion';
import { selectGuideDay } from '../selectors';

export function* onGetFullDayPrograms({ payload: { date, channelsIds }, meta }: ReturnType<typeof getFullDayPrograms>) {
  try {
    const startTime = startOfDay(date).getTime();
    const endTime = endOfDay(date).getTime();
    const audience: string = yield select(selectGuideAudience);
    const known: programsRectangle | undefined = yield select(selectGuideDay(date));
    const chunkSize: number | undefined = yield select(selectEpgChunkSize);
    let programsByChannels: ProgramsByChannels = known?.programsByChannels ?? {};
    let missing = [...channelsIds.keys()].filter(
      (row) => !meta.onlyMissing || !programsByChannels[channelsIds[row] ?? ''],
    );
    let hasFailed = false;

    while (missing.length > 0) {
      const rows = nextPortion(missing, meta.getFirstVisibleRow?.() ?? 0, chunkSize);
      missing = missing.filter((row) => !rows.includes(row));
      // After a change of profile, the next response could contain programmes that this audience must not see.
      const currentAudience: string = yield select(selectGuideAudience);
      if (currentAudience !== audience) return;
      const loaded: ProgramsByChannels | undefined = yield call(
        requestPrograms,
        rows.map((row) => channelsIds[row] ?? ''),
        startTime,
        endTime,
      );
      if (loaded) {
        programsByChannels = { ...programsByChannels, ...loaded };
        const wholeDay = { prevStartTime: startTime, prevEndTime: endTime, startTime, endTime, programsByChannels };
        yield put(getFullDayProgramsSuccess(wholeDay, date, audience));
      } else {
        // A single failure must not keep the other channels from loading. After two in a row, the service is probably
        // down.
        if (hasFailed) return;
        meta.onNoResponse?.();
      }
      hasFailed = !loaded;
    }
  } catch (error) {
    yield put(getFullDayProgramsFailure(error));
    meta.onFailure?.();
  }
}
