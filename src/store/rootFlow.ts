import { all, call, type Effect, spawn } from 'redux-saga/effects';
import { warn } from 'src/platform/logger';
import { configWatchers } from './config/watchers';
import { epgWatchers } from './epg/watchers';
import { fullDayProgramsWatchers } from './epgPrograms/watchers';
import { playerWatchers } from './player/watchers';
import { activateProfileWatchers } from './profiles/watchers';
import { programsWatchers } from './programs/watchers';
import { stripeWatchers } from './stripe/watchers';
import { userWatchers } from './user/watchers';

const watchers: readonly (() => Effect)[] = [
  ...configWatchers,
  ...userWatchers,
  ...playerWatchers,
  ...epgWatchers,
  ...stripeWatchers,
  ...programsWatchers,
  ...fullDayProgramsWatchers,
  ...activateProfileWatchers,
];

/** Runs for the life of the client. */
export function* rootFlow() {
  yield all(watchers.map((watcher) => spawn(keepWatching, watcher)));
}

/** A flow that throws ends its own watcher only, and that one starts again: an action type never goes deaf. */
function* keepWatching(watcher: () => Effect) {
  for (;;) {
    try {
      yield call(function* watch() {
        yield watcher();
      });
      return;
    } catch (error) {
      warn('rootFlow', error);
    }
  }
}
