import type { StoreState } from '../state';

export const selectEpgProgramsByDate = (state: StoreState) => state.epgPrograms.programsByDate;
