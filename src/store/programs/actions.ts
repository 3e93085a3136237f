import { HEADERS_TIMEOUT_MS } from 'src/services/http/createHttpClient';
import type { programsRectangle } from './types';

export const GET_PROGRAMS = 'programs::GET_PROGRAMS' as const;
export const GET_PROGRAMS_REQUEST = 'programs::GET_PROGRAMS_REQUEST' as const;
export const GET_PROGRAMS_SUCCESS = 'programs::GET_PROGRAMS_SUCCESS' as const;
export const GET_PROGRAMS_FAILURE = 'programs::GET_PROGRAMS_FAILURE' as const;

interface LoadCallbacks {
  onSuccess?: (loaded: programsRectangle) => void;
  onFailure?: () => void;
}

/**
 * The minimum time before the same programmes are requested again. Each request cancels the one before, so a shorter
 * time than the back end may take to respond would mean that a slow response never arrives.
 */
export const PROGRAMS_RETRY_MS = HEADERS_TIMEOUT_MS + 1000;

/**
 * Loads the programmes of the window that contains `rectangleTime`, in milliseconds since the epoch. A window is a part
 * of today, as `windowOfDay` calculates it. Don't wait for a callback: none is called if `channelsIds` is empty, if the
 * time is not today, or if the back end doesn't respond.
 */
export const getPrograms = (
  rectangleTime: number,
  channelsIds: string[],
  { onSuccess, onFailure }: LoadCallbacks = {},
) => ({ type: GET_PROGRAMS, payload: { rectangleTime, channelsIds }, meta: { onSuccess, onFailure } });
export const getProgramsRequest = () => ({ type: GET_PROGRAMS_REQUEST });
export const getProgramsSuccess = (programsRectangle: programsRectangle) => ({
  type: GET_PROGRAMS_SUCCESS,
  payload: { programsRectangle },
});
export const getProgramsFailure = (error: unknown) => ({ type: GET_PROGRAMS_FAILURE, payload: { error } });
