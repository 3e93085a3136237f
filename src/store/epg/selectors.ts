import { createSelector } from 'reselect';
import type { StoreState } from '../state';
import { gridRowHeight } from './guideConstants';

export const selectEpgStatus = (state: StoreState) => state.epg.epg.status;
export const selectEpgSliceChannels = (state: StoreState) => state.epg.channels;
export const selectEpgParams = (state: StoreState) => state.epg.epg.epgParams;
export const selectEpgData = (state: StoreState) => state.epg.epg.data;
/**
 * The channels with the top and bottom edge of their rows. The first row begins at 0. Positions below that are
 * negative. Only the former guide needs this selector, and nothing calls it today.
 */
export const selectEpgChannelsMap = createSelector(selectEpgSliceChannels, (channels) =>
  channels.map((item, row) => ({ item, startY: -(row * gridRowHeight), endY: -((row + 1) * gridRowHeight) })),
);
