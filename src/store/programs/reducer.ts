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
 * load may be for a single channel.
 */
function withWindow(windows: programsRectangle[], loaded: programsRectangle): programsRectangle[] {
  const isSameTime = ({ startTime, endTime }: programsRectangle) =>
    startTime === loaded.startTime && endTime === loaded.endTime;
  const merged = windows.some(isSameTime)
    ? windows.map((window) =>
        isSameTime(window)
          ? { ...window, programsByChannels: { ...window.programsByChannels, ...loaded.programsByChannels } }
          : window,
      )
    : [...windows, loaded];
  return merged.sort((one, other) => one.startTime - other.startTime).slice(-MAX_WINDOWS);
}
