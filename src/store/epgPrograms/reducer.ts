import { injectReducer } from '../core/injectReducer';
import { GET_FULL_DAY_PROGRAMS_SUCCESS } from './actions';
import { dayKey } from './dayKey';
import type { EpgProgramsSlice } from './types';

const initialState: EpgProgramsSlice = { programsByDate: {} };

export const epgProgramsReducer = injectReducer(initialState, {
  [GET_FULL_DAY_PROGRAMS_SUCCESS]: (state, { payload: { programsRectangle, date } }) => ({
    programsByDate: { ...state.programsByDate, [dayKey(date)]: programsRectangle },
  }),
});
