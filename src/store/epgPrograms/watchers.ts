import { takeLatest } from 'redux-saga/effects';
import { GET_FULL_DAY_PROGRAMS } from './actions';
import { onGetFullDayPrograms } from './flows/onGetFullDayPrograms';

export const fullDayProgramsWatchers = [() => takeLatest(GET_FULL_DAY_PROGRAMS, onGetFullDayPrograms)];
