import { type HandlerTable, injectReducer } from '../core/injectReducer';
import { RequestStatus } from '../core/types';
import { LOGOUT_SUCCESS } from '../user/actions';
import * as type from './actions';
import { getDateParams } from './getDateParams';
import type { EpgSlice } from './types';

export const epgInitialState: EpgSlice = {
  channels: [],
  epg: { status: RequestStatus.IDLE, error: undefined, epgParams: getDateParams(Date.now()), data: undefined },
};

const withPrograms: HandlerTable<EpgSlice>[string] = (state, { payload }) => ({
  ...state,
  epg: {
    status: RequestStatus.SUCCESS,
    error: undefined,
    epgParams: payload.epgParams,
    data: { ...state.epg.data, ...payload.data },
  },
});

export const epgReducer = injectReducer(epgInitialState, {
  [type.SET_CHANNELS]: (state, { payload }) => ({ ...state, channels: payload.channels }),
  [type.EPG_REQUEST]: (state) => ({ ...state, epg: { ...state.epg, status: RequestStatus.PENDING } }),
  [type.EPG_SUCCESS]: withPrograms,
  [type.GET_CHANNELS_PROGRAMS_SUCCESS]: withPrograms,
  [type.EPG_FAILURE]: (state) => ({ ...state, epg: { ...state.epg, status: RequestStatus.FAILURE } }),
  [LOGOUT_SUCCESS]: () => epgInitialState,
});
