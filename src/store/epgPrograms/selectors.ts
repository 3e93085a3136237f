import { startOfDay } from 'date-fns/startOfDay';
import { selectGuideAudience } from '../programs/guideFilters';
import type { programsRectangle } from '../programs/types';
import type { StoreState } from '../state';
import { dayKey } from './dayKey';

export const selectEpgProgramsByDate = (state: StoreState) => state.epgPrograms.programsByDate;

/** The programmes of a date's local day, if they are loaded for the current viewer. */
export function selectGuideDay(date: Date | number) {
  const key = dayKey(startOfDay(date));
  return (state: StoreState): programsRectangle | undefined =>
    state.epgPrograms.audienceByDate[key] === selectGuideAudience(state)
      ? selectEpgProgramsByDate(state)[key]
      : undefined;
}
