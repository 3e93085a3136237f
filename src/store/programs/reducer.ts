import { change, injectReducer } from '../core/injectReducer';
import { failed, idle, pending, succeeded } from '../core/requestState';
import { LOGOUT_SUCCESS } from '../user/actions';
import * as type from './actions';
import type { ProgramsSlice, programsRectangle } from './types';

const MAX_WINDOWS = 2;

const initialState: ProgramsSlice = {
  programsRectangles: [],
  getProgramsRequest: idle,
};

export const programsReducer = injectReducer<ProgramsSlice>(initialState, {
  [type.GET_PROGRAMS_REQUEST]: change(() => ({ getProgramsRequest: pending })),
  [type.GET_PROGRAMS_SUCCESS]: change(({ programsRectangle }, { programsRectangles }) => ({
    programsRectangles: withWindow(programsRectangles, programsRectangle),
    getProgramsRequest: succeeded,
  })),
  [type.GET_PROGRAMS_FAILURE]: change(({ error }) => ({ getProgramsRequest: failed(error) })),
  [LOGOUT_SUCCESS]: () => initialState,
});

/**
 * Adds a loaded window. If there is already one for the same time, only the loaded channels change in it, because a
 * load may be for a single channel. Known programmes also stay if the new list is empty: a guide can be empty for a moment
 * while the broadcaster replaces it, and without programmes, no age limit would apply.
 */
function withWindow(windows: programsRectangle[], loaded: programsRectangle): programsRectangle[] {
  const known = windows.find(({ startTime, endTime }) => startTime === loaded.startTime && endTime === loaded.endTime);
  const programsByChannels = { ...known?.programsByChannels };
  for (const [id, programs] of Object.entries(loaded.programsByChannels)) {
    if (programs.length > 0 || !programsByChannels[id]) programsByChannels[id] = programs;
  }
  return [...windows.filter((window) => window !== known), { ...loaded, programsByChannels }]
    .sort((one, other) => one.startTime - other.startTime)
    .slice(-MAX_WINDOWS);
}
