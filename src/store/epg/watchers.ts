import { takeEvery, takeLatest } from 'redux-saga/effects';
import { GET_CHANNELS_PROGRAMS, GET_EPG } from './actions';
import { onGetChannelsPrograms } from './flows/onGetChannelsPrograms';
import { onGetEpg } from './flows/onGetEpg';

export const epgWatchers = [
  () => takeLatest(GET_EPG, onGetEpg),
  () => takeEvery(GET_CHANNELS_PROGRAMS, onGetChannelsPrograms),
];
