import { appState } from '../appState';
import type { LaunchTimeService } from './types';

/**
 * `processStartMs` is called when a cold start is measured. The time of a warm start is noted when the app comes to the
 * foreground.
 */
export function launchTimes(processStartMs: () => number | null): LaunchTimeService {
  let warmStartMs: number | null = null;
  appState.subscribe((state) => {
    if (state === 'active') warmStartMs = Date.now();
  });
  return {
    getLaunchTime(key, callback) {
      const time = key === 'AppLaunchTime' ? processStartMs() : warmStartMs;
      setTimeout(() => callback(time === null ? '' : String(Math.round(time))), 0);
    },
  };
}
