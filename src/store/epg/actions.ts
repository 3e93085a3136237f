import type { DataSource } from 'src/config/types';
import type { ChannelMetadata } from 'src/services/content/types';
import type { EpgData, EpgParams } from './types';

export const GET_EPG = 'epg::GET_EPG' as const;
export const SET_CHANNELS = 'epg::SET_CHANNELS' as const;
export const EPG_REQUEST = 'epg::EPG_REQUEST' as const;
export const EPG_SUCCESS = 'epg::EPG_SUCCESS' as const;
export const EPG_FAILURE = 'epg::EPG_FAILURE' as const;
export const GET_CHANNELS_PROGRAMS = 'epg::GET_CHANNELS_PROGRAMS' as const;
export const GET_CHANNELS_PROGRAMS_SUCCESS = 'epg::GET_CHANNELS_PROGRAMS_SUCCESS' as const;

export interface LoadedPrograms {
  epgParams: EpgParams;
  data: EpgData;
}

export const getEpg = (channelsDatasource: DataSource, programsDatasource: DataSource) => ({
  type: GET_EPG,
  payload: { channelsDatasource, programsDatasource },
});
export const setChannels = (channels: ChannelMetadata[]) => ({ type: SET_CHANNELS, payload: { channels } });
export const epgRequest = () => ({ type: EPG_REQUEST });
export const epgSuccess = (payload: LoadedPrograms) => ({ type: EPG_SUCCESS, payload });
export const epgFailure = () => ({ type: EPG_FAILURE });
export const getChannelsPrograms = (channels: ChannelMetadata[], programsDatasource: DataSource) => ({
  type: GET_CHANNELS_PROGRAMS,
  payload: { channels, programsDatasource },
});
export const getChannelsProgramsSuccess = (payload: LoadedPrograms) => ({
  type: GET_CHANNELS_PROGRAMS_SUCCESS,
  payload,
});
