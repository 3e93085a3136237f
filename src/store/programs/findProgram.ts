import { startOfDay } from 'date-fns/startOfDay';
import type { ContentMetadata } from 'src/services/content/types';
import type { programsRectangle } from './types';

/** Returns the programme that runs at the given time. */
export const programAt = (timeMs: number, programs: readonly ContentMetadata[] = []) =>
  programs.find(({ air_time_start: start, air_time_end: end }) => {
    const seconds = Math.floor(timeMs / 1000);
    return !!start && !!end && start <= seconds && seconds < end;
  });

/** Returns the window of the guide that contains the given time, if it is in the store. */
export const windowAt = (timeMs: number, windows: readonly programsRectangle[]) =>
  windows.find(({ startTime, endTime }) => startTime <= timeMs && timeMs < endTime);

/**
 * Finds the programme that runs on a channel at `timeMs`, in the windows that are in the store. If another window has
 * to be loaded first, `loadFrom` is a time within that window. This can be the previous window, because a programme
 * that began there may be listed only there.
 */
export function findProgram(
  windows: readonly programsRectangle[],
  channelId: string,
  timeMs: number,
): { program?: ContentMetadata; loadFrom?: number } {
  const window = windowAt(timeMs, windows);
  const running = window?.programsByChannels[channelId];
  // The window may have been loaded for other channels only.
  if (!window || !running) return { loadFrom: timeMs };
  const program = programAt(timeMs, running);
  if (program) return { program };
  const previous = windows.find(
    ({ startTime, endTime }) => startTime === window.prevStartTime && endTime === window.prevEndTime,
  );
  const programs = previous?.programsByChannels[channelId];
  // Only today's windows can be loaded.
  if (!programs && window.prevStartTime < startOfDay(timeMs).getTime()) return {};
  return programs ? { program: programAt(timeMs, programs) } : { loadFrom: window.prevStartTime };
}
