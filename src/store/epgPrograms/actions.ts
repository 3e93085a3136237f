import type { programsRectangle } from '../programs/types';

export const GET_FULL_DAY_PROGRAMS = 'programs::GET_FULL_DAY_PROGRAMS' as const;
export const GET_FULL_DAY_PROGRAMS_REQUEST = 'programs::GET_FULL_DAY_PROGRAMS_REQUEST' as const;
export const GET_FULL_DAY_PROGRAMS_SUCCESS = 'programs::GET_FULL_DAY_PROGRAMS_SUCCESS' as const;
export const GET_FULL_DAY_PROGRAMS_FAILURE = 'programs::GET_FULL_DAY_PROGRAMS_FAILURE' as const;

interface LoadOptions {
  onFailure?: () => void;
  onNoResponse?: () => void;
  /** Leaves out the channels whose programmes are already stored. Used to continue after a failure. */
  onlyMissing?: boolean;
  /** Returns the index of the channel at which the viewer is. Its programmes are loaded first. */
  getFirstVisibleRow?: () => number;
}

/**
 * Loads the programmes of a date's whole local day, and stores them under that date. With many channels, they arrive in
 * portions, and until the last one, the stored day lacks some channels.
 */
export const getFullDayPrograms = (date: Date, channelsIds: string[], meta: LoadOptions = {}) => ({
  type: GET_FULL_DAY_PROGRAMS,
  payload: { date, channelsIds },
  meta,
});
export const getFullDayProgramsSuccess = (programsRectangle: programsRectangle, date: Date, audience: string) => ({
  type: GET_FULL_DAY_PROGRAMS_SUCCESS,
  payload: { programsRectangle, date, audience },
});
export const getFullDayProgramsFailure = (error: unknown) => ({
  type: GET_FULL_DAY_PROGRAMS_FAILURE,
  payload: { error },
});
