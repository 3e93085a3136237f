import type { ProgramMetadata } from 'src/services/content/types';
import type { RequestState } from '../core/types';

/** Programmes by channel id, in the back end's order. */
export type ProgramsByChannels = Record<string, ProgramMetadata[]>;

/** The programmes of many channels in one stretch of time. All times are milliseconds since the epoch. */
export interface programsRectangle {
  prevStartTime: number;
  prevEndTime: number;
  startTime: number;
  endTime: number;
  programsByChannels: ProgramsByChannels;
}

export interface ProgramsSlice {
  /** The loaded windows, earliest first. Only the latest two stay in memory. */
  programsRectangles: programsRectangle[];
  getProgramsRequest: RequestState;
}
