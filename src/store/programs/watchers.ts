import { takeLatest } from 'redux-saga/effects';
import { GET_PROGRAMS } from './actions';
import { onGetPrograms } from './flows/onGetPrograms';

export const programsWatchers = [() => takeLatest(GET_PROGRAMS, onGetPrograms)];
