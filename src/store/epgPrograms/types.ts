import type { programsRectangle } from '../programs/types';

export interface EpgProgramsSlice {
  /** The loaded programmes by day. The keys come from `dayKey`. */
  programsByDate: Record<string, programsRectangle>;
  /**
   * Describes, for each day, the viewers for whom it was loaded (see `selectGuideAudience`). A logout doesn't delete
   * the days, but perhaps the next viewer must not see all of their programmes.
   */
  audienceByDate: Record<string, string>;
}
