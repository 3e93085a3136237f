import { change, injectReducer } from '../core/injectReducer';
import { GET_FULL_DAY_PROGRAMS_SUCCESS } from './actions';
import { dayKey } from './dayKey';
import type { EpgProgramsSlice } from './types';

const initialState: EpgProgramsSlice = { programsByDate: {}, audienceByDate: {} };

/**
 * How many days stay in memory: with 200 channels, each takes 10 MB. When the user goes back to an older day, it is
 * loaded again.
 */
const MAX_DAYS = 3;

/** Adds a day, and removes the one that was loaded first if there are too many. */
const withDay = <Value>(days: Record<string, Value>, key: string, value: Value): Record<string, Value> =>
  Object.fromEntries([...Object.entries(days).filter(([day]) => day !== key), [key, value]].slice(-MAX_DAYS));

export const epgProgramsReducer = injectReducer<EpgProgramsSlice>(initialState, {
  [GET_FULL_DAY_PROGRAMS_SUCCESS]: change(
    ({ programsRectangle, date, audience }, { programsByDate, audienceByDate }) => ({
      programsByDate: withDay(programsByDate, dayKey(date), programsRectangle),
      audienceByDate: withDay(audienceByDate, dayKey(date), audience),
    }),
  ),
});
