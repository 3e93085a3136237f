import type { programsRectangle } from '../programs/types';

export const GET_FULL_DAY_PROGRAMS = 'programs::GET_FULL_DAY_PROGRAMS' as const;
export const GET_FULL_DAY_PROGRAMS_REQUEST = 'programs::GET_FULL_DAY_PROGRAMS_REQUEST' as const;
export const GET_FULL_DAY_PROGRAMS_SUCCESS = 'programs::GET_FULL_DAY_PROGRAMS_SUCCESS' as const;
export const GET_FULL_DAY_PROGRAMS_FAILURE = 'programs::GET_FULL_DAY_PROGRAMS_FAILURE' as const;

/** Loads the programmes of a date's whole local day, and stores them under that date. */
export const getFullDayPrograms = (
  date: Date,
  channelsIds: string[],
  meta: { onFailure?: () => void; onNoResponse?: () => void } = {},
) => ({ type: GET_FULL_DAY_PROGRAMS, payload: { date, channelsIds }, meta });
export const getFullDayProgramsSuccess = (programsRectangle: programsRectangle, date: Date, audience: string) => ({
  type: GET_FULL_DAY_PROGRAMS_SUCCESS,
  payload: { programsRectangle, date, audience },
});
export const getFullDayProgramsFailure = (error: unknown) => ({
  type: GET_FULL_DAY_PROGRAMS_FAILURE,
  payload: { error },
});
