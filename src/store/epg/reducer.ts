import { change, injectReducer } from '../core/injectReducer';
import { RequestStatus } from '../core/types';
import { LOGOUT_SUCCESS } from '../user/actions';
import * as type from './actions';
import { getDateParams } from './getDateParams';
import type { EpgSlice } from './types';

const initialState: EpgSlice = {
  channels: [],
  epg: { status: RequestStatus.IDLE, error: undefined, epgParams: getDateParams(Date.now()), data: undefined },
};

const withPrograms = change<EpgSlice, type.LoadedPrograms>(({ epgParams, data }, { epg }) => ({
  epg: { status: RequestStatus.SUCCESS, error: undefined, epgParams, data: { ...epg.data, ...data } },
}));

export const epgReducer = injectReducer<EpgSlice>(initialState, {
  [type.SET_CHANNELS]: change(({ channels }) => ({ channels })),
  [type.EPG_REQUEST]: change((_, { epg }) => ({ epg: { ...epg, status: RequestStatus.PENDING } })),
  [type.EPG_SUCCESS]: withPrograms,
  [type.GET_CHANNELS_PROGRAMS_SUCCESS]: withPrograms,
  [type.EPG_FAILURE]: change((_, { epg }) => ({ epg: { ...epg, status: RequestStatus.FAILURE } })),
  [LOGOUT_SUCCESS]: () => initialState,
});
