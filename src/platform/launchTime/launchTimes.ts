import { appState } from '../appState';
import type { LaunchTimeService } from './types';

/** `processStartMs` is asked once a cold start is measured; the return to the foreground is noted as it happens. */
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
