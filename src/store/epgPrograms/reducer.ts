import { change, injectReducer } from '../core/injectReducer';
import { GET_FULL_DAY_PROGRAMS_SUCCESS } from './actions';
import { dayKey } from './dayKey';
import type { EpgProgramsSlice } from './types';

const initialState: EpgProgramsSlice = { programsByDate: {}, audienceByDate: {} };

export const epgProgramsReducer = injectReducer<EpgProgramsSlice>(initialState, {
  [GET_FULL_DAY_PROGRAMS_SUCCESS]: change(
    ({ programsRectangle, date, audience }, { programsByDate, audienceByDate }) => ({
      programsByDate: { ...programsByDate, [dayKey(date)]: programsRectangle },
      audienceByDate: { ...audienceByDate, [dayKey(date)]: audience },
    }),
  ),
});
