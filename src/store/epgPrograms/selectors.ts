import { startOfDay } from 'date-fns/startOfDay';
import { selectGuideAudience } from '../programs/guideFilters';
import type { programsRectangle } from '../programs/types';
import type { StoreState } from '../state';
import { dayKey } from './dayKey';

export const selectEpgProgramsByDate = (state: StoreState) => state.epgPrograms.programsByDate;

/** A date's local day, once it is loaded for the viewer of now. */
export function selectGuideDay(date: Date | number) {
  const key = dayKey(startOfDay(date));
  return (state: StoreState): programsRectangle | undefined =>
    state.epgPrograms.audienceByDate[key] === selectGuideAudience(state)
      ? selectEpgProgramsByDate(state)[key]
      : undefined;
}
