import type { ChannelMetadata, ProgramMetadata } from 'src/services/content/types';
import type { RequestStatus } from '../core/types';

export interface EpgParams {
  startDay: Date;
  endDay: Date;
}

/** Fills a gap between programmes. Times are seconds since the epoch. */
export interface EpgGap {
  id: string;
  air_time_start: number;
  air_time_end: number;
}

export type EpgData = Record<string, (ProgramMetadata | EpgGap)[]>;

export interface EpgSlice {
  channels: ChannelMetadata[];
  epg: {
    status: RequestStatus;
    error?: unknown;
    /** The days that the former guide spans. Nothing uses this slice today. */
    epgParams: EpgParams;
    /** By channel id. */
    data?: EpgData;
  };
}
