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

/** Starts all watchers. They run as long as the client does. */
export function* rootFlow() {
  yield all(watchers.map((watcher) => spawn(keepAlive, watcher)));
}

/**
 * Starts a watcher again after one of its flows has thrown. Otherwise its action would have no effect until the next
 * start.
 */
function* keepAlive(watcher: () => Effect) {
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
