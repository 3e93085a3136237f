import { takeLatestForViewer } from '../core/takeLatestForViewer';
import { GET_FULL_DAY_PROGRAMS } from './actions';
import { onGetFullDayPrograms } from './flows/onGetFullDayPrograms';

export const fullDayProgramsWatchers = [() => takeLatestForViewer(GET_FULL_DAY_PROGRAMS, onGetFullDayPrograms)];
