import type { programsRectangle } from '../programs/types';

export interface EpgProgramsSlice {
  /**
   * For each day, the viewers for whom it was loaded, as `selectGuideAudience` describes them. A logout doesn't delete
   * the days, but perhaps the next viewer must not see all of their programmes.
   */
  programsByDate: Record<string, programsRectangle>;
  /**
   * Describes, for each day, the viewers for whom it was loaded (see `selectGuideAudience`). A logout doesn't delete
   * the days, but perhaps the next viewer must not see all of their programmes.
   */
  audienceByDate: Record<string, string>;
}
