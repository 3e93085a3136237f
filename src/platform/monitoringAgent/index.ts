import { collect, collectAndStore, sendStoredReports } from '../collector';
import { deviceInfo } from '../device';
import { reachability } from '../reachability';
import { uncaughtErrors } from '../uncaughtErrors';
import { redactPath, redactSecrets } from './redactSecrets';
import type { FailedRequest, MonitoringAgent, MonitoringOptions } from './types';

export type { MonitoredError, MonitoringAgent, MonitoringOptions } from './types';

const REPEATS_AFTER_MS = 60_000;

let options: Partial<MonitoringOptions> = {};
let openScreen: string | undefined;
const crashTimesMs = new Map<string, number>();

const exceptionAttributes = ({ name, message, stack }: Error) => ({
  'exception.type': name,
  'exception.message': message,
  'exception.stacktrace': stack,
});

function recordCrash(thrown: unknown): void {
  if (!options.crashReportingEnabled) return;
  const error = thrown instanceof Error ? thrown : { name: typeof thrown, message: String(thrown) };
  // The same error is reported once a minute at most, because an error during rendering or in a timer can occur many
  // times a second.
  const crash = `${error.name} ${error.message} ${error.stack}`;
  if (Date.now() - (crashTimesMs.get(crash) ?? 0) < REPEATS_AFTER_MS) return;
  crashTimesMs.set(crash, Date.now());
  const attributes = {
    ...exceptionAttributes(error),
    screen: openScreen,
    // The app may be updated before the report is sent, so the report itself contains the version.
    appVersion: `${deviceInfo.appVersion} (${deviceInfo.buildNumber})`,
    deviceOs: deviceInfo.systemName,
    deviceOsVersion: deviceInfo.systemVersion,
  };
  collectAndStore('monitoring', 'error', 'Crash', redactSecrets(attributes));
}

async function recordFailedRequest({ method, url, status, durationMs }: FailedRequest): Promise<void> {
  if (!options.networkErrorRequestEnabled) return;
  // Without a connection every request fails, which says nothing about the back end.
  if (status === undefined && (await reachability.fetch()).isConnected === false) return;
  collect('monitoring', 'error', 'RequestError', {
    'http.request.method': method,
    'url.path': redactPath(url),
    'http.response.status_code': status,
    durationMs,
  });
}

export const monitoringAgent: MonitoringAgent = {
  start(_applicationToken, chosen) {
    options = chosen;
    collect('monitoring', 'start', '', options);
    if (!options.crashReportingEnabled) return;
    sendStoredReports();
    uncaughtErrors.listen(recordCrash);
  },
  setAppVersion: (version) => collect('monitoring', 'appVersion', '', { version }),
  recordError(error) {
    const attributes = { ...exceptionAttributes(error), ...Object.fromEntries(error.customAttributes ?? []) };
    collect('monitoring', 'error', error.name, redactSecrets(attributes));
  },
  recordCrash,
  recordFailedRequest: (request) => void recordFailedRequest(request).catch(() => {}),
  recordCustomEvent: (eventType, eventName, attributes) => collect('monitoring', eventType, eventName, attributes),
  noticeNavigation(screenName) {
    openScreen = screenName;
    collect('monitoring', 'navigation', '');
  },
};
