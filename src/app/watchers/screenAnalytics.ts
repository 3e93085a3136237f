import { screenAnalytics } from 'src/platform/screenAnalytics';

/** Screen analytics is built in but switched off. */
const isAnalyticsEnabled = false;

/**
 * Starts to collect screen analytics, unless it is switched off or the client runs on a test device of the app store.
 */
export async function initAnalytics(): Promise<void> {
  screenAnalytics.setCollectionEnabled(false);
  if (isAnalyticsEnabled && !(await screenAnalytics.isRunningInTestLab())) screenAnalytics.setCollectionEnabled(true);
}

export const setCurrentScreen = (name: string): Promise<void> =>
  screenAnalytics.logScreenView({ screenName: name, screenClass: name });

export const logEvent = (name: string, parameters: object = {}) => screenAnalytics.logEvent(name, parameters);
export const setUserId = (id: string) => screenAnalytics.setUserId(id);
export const setUserProperty = (name: string, value: string) => screenAnalytics.setUserProperty(name, value);

export async function onLogin({ id, email }: { id: string; email: string }): Promise<void> {
  await Promise.all([setUserId(id), setUserProperty('email', email)]);
}
