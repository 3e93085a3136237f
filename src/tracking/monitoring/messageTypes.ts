export const NR_MessageTypes = {
  DISPLAY_ERROR: 'displayedError',
  SILENT_ERROR: 'silentError',
  INFO: 'info',
  EVENT: 'event',
  APP_ERROR: 'appError',
} as const;
export type NR_MessageTypes = (typeof NR_MessageTypes)[keyof typeof NR_MessageTypes];
