import type { programsRectangle } from '../programs/types';

export interface EpgProgramsSlice {
  /** The programmes of whole days, by the `dayKey` of their local midnight. */
  programsByDate: Record<string, programsRectangle>;
  /**
   * The viewers for whom each day was loaded, as `selectGuideAudience` describes them. A logout doesn't delete the
   * days, but the next viewer may not be allowed to see all of their programmes.
   */
  audienceByDate: Record<string, string>;
}
