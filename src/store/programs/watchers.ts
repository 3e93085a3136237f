import { takeLatestForViewer } from '../core/takeLatestForViewer';
import { GET_PROGRAMS } from './actions';
import { onGetPrograms } from './flows/onGetPrograms';

export const programsWatchers = [() => takeLatestForViewer(GET_PROGRAMS, onGetPrograms)];
