/** Settings that only phones use. In `buildSettings`, they would also be part of the browser's script. */
export const phoneSettings = {
  /** The address depends on the region in which the analytics service stores the project's data. */
  MIXPANEL_URL: process.env.EXPO_PUBLIC_MIXPANEL_URL || 'https://api.mixpanel.com',
};
