/** Settings that only phones use: in `buildSettings` a browser would load them, too. */
export const phoneSettings = {
  /** Depends on the region where the analytics service keeps the project's data. */
  MIXPANEL_URL: process.env.EXPO_PUBLIC_MIXPANEL_URL || 'https://api.mixpanel.com',
};
