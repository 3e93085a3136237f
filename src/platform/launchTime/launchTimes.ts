import { appState } from '../appState';
import type { LaunchTimeService } from './types';

/**
 * `processStartMs` returns when the app's process was started, which is the time of a cold start. The time of a warm
 * start is when the app last came to the foreground.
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
