/** What pressing an entry of the settings menu does. */
export const SettingsMenuActionType = {
  PARENT_MENU: 'parent_menu',
  SWITCH_USER: 'switch_user',
  PAGE_LINKING: 'page_linking',
  DEEPLINKING: 'deeplinking',
  CUSTOM: 'custom',
  LOGIN: 'login',
  LOGOUT: 'logout',
  VIDEO_QUALITY: 'video_quality',
  LANGUAGES: 'languages',
  MY_ACCOUNT: 'my_account',
  ABOUT: 'about',
  CONSENTS: 'consents',
  SUPPORT: 'support',
  QR_CODE: 'qr_code',
  CUSTOMER_SERVICE: 'customer_service',
  DEV_MODE: 'dev_mode',
  TOGGLE: 'toggle',
  AGE_RATING_LIMIT: 'age_rating_limit',
} as const;
export type SettingsMenuActionType = (typeof SettingsMenuActionType)[keyof typeof SettingsMenuActionType];
