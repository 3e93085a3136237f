import type { programsRectangle } from '../programs/types';

export interface EpgProgramsSlice {
  /** Whole days, by `dayKey` of their local midnight. */
  programsByDate: Record<string, programsRectangle>;
}
