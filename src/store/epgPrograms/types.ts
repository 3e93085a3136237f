import type { programsRectangle } from '../programs/types';

export interface EpgProgramsSlice {
  /** Whole days, by `dayKey` of their local midnight. */
  programsByDate: Record<string, programsRectangle>;
  /** For whom each day was loaded: the days outlive a logout, and the next viewer may not see them. */
  audienceByDate: Record<string, string>;
}
