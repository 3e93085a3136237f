/** The keys of values that are stored on the device, but are not part of the store. */
export const StorageKeys = {
  CURRENT_LANGUAGE_KEY: 'CURRENT_LANGUAGE_KEY',
  LANDING_PAGE_SHOWN: 'LANDING_PAGE_SHOWN',
  AUTH_DATA: 'AUTH_DATA',
  LOGIN_AS_GUEST: 'LOGIN_AS_GUEST',
  CAST_HINT: 'CAST_HINT',
  FIRST_APP_OPEN: 'FIRST_APP_OPEN',
  FIRST_LOGIN: 'FIRST_LOGIN',
  REMEMBER_ME: 'REMEMBER_ME',
  COLLECT_LOGS: 'COLLECT_LOGS',
} as const;
