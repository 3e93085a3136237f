/**
 * `numericValue` is the maximum bit rate on a cellular network, in bits per second; 0 means no limit. Titles are text
 * keys.
 */
export const VIDEO_QUALITIES = [
  { id: '0', title: 'VIDEO_QUALITY_AUTOMATIC', value: '', numericValue: 0 },
  { id: '1', title: 'VIDEO_QUALITY_LOW', value: 'VIDEO_QUALITY_LOW_VALUE', numericValue: 666666 },
  { id: '2', title: 'VIDEO_QUALITY_MEDIUM', value: 'VIDEO_QUALITY_MEDIUM_VALUE', numericValue: 1555555 },
  { id: '3', title: 'VIDEO_QUALITY_HIGH', value: 'VIDEO_QUALITY_HIGH_VALUE', numericValue: 3555555 },
] as const;

export type VideoQuality = (typeof VIDEO_QUALITIES)[number];
