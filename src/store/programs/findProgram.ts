import { startOfDay } from 'date-fns/startOfDay';
import type { ContentMetadata } from 'src/services/content/types';
import type { programsRectangle } from './types';

/** The programme that runs on a channel at a time. */
export const programAt = (timeMs: number, programs: readonly ContentMetadata[] = []) =>
  programs.find(({ air_time_start: start, air_time_end: end }) => {
    const seconds = Math.floor(timeMs / 1000);
    return !!start && !!end && start <= seconds && seconds < end;
  });

/**
 * The same by what the store holds. `loadFrom` is the time of the window to load where that is not enough: a programme may
 * have begun in the window before.
 */
export function findProgram(
  windows: readonly programsRectangle[],
  channelId: string,
  timeMs: number,
): { program?: ContentMetadata; loadFrom?: number } {
  const window = windows.find(({ startTime, endTime }) => startTime <= timeMs && timeMs < endTime);
  const running = window?.programsByChannels[channelId];
  // A window may have been loaded for another channel alone.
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
