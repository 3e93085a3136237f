import { collect } from '../collector';

/** Statistics about the quality of playback. */
export const viewStatistics = {
  /** Call this when a stream begins to play. */
  reportView: (view: Readonly<Record<string, string | undefined>>) => collect('npaw', 'view', '', view),
};
