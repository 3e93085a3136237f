import type { StoreState } from '../state';
import type { programsRectangle } from './types';

export const selectProgramsRectangles = (state: StoreState) => state.programs.programsRectangles;
export const selectLatestRectangle = (state: StoreState): programsRectangle | undefined =>
  selectProgramsRectangles(state).at(-1);
