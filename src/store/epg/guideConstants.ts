export const channelsCount = 10;
export const timeLineDaysCount = 11;
export const channelsPerPage = 12;
export const gridRowHeight = 50;
export const rowStickyHeaderWidth = 100;
export const extraIndentX = 4;
export const STATIC_LIVE_PROGRAM_ID = 'STATIC_LIVE_PROGRAM_ID';
