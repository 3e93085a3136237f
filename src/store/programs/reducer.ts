import { injectReducer } from '../core/injectReducer';
import { RequestStatus } from '../core/types';
import { LOGOUT_SUCCESS } from '../user/actions';
import * as type from './actions';
import type { ProgramsSlice, programsRectangle } from './types';

const MAX_WINDOWS = 2;

const initialState: ProgramsSlice = {
  programsRectangles: [],
  getProgramsRequest: { status: RequestStatus.IDLE, error: null },
};

export const programsReducer = injectReducer(initialState, {
  [type.GET_PROGRAMS_REQUEST]: (state) => ({
    ...state,
    getProgramsRequest: { status: RequestStatus.PENDING, error: null },
  }),
  [type.GET_PROGRAMS_SUCCESS]: (state, { payload }) => ({
    programsRectangles: withWindow(state.programsRectangles, payload.programsRectangle),
    getProgramsRequest: { status: RequestStatus.SUCCESS, error: null },
  }),
  [type.GET_PROGRAMS_FAILURE]: (state, { payload }) => ({
    ...state,
    getProgramsRequest: { status: RequestStatus.FAILURE, error: payload.error },
  }),
  [LOGOUT_SUCCESS]: () => initialState,
});

/** A window already there takes over the new one's channels and keeps its others: a load may be for one channel. */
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
