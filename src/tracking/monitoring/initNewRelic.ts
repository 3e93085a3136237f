import { buildSettings } from 'src/environments/buildSettings';
import { deviceInfo } from 'src/platform/device';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import type { MonitoringOptions } from 'src/platform/monitoringAgent/types';
import { isIos } from 'src/platform/os';
import { correctVersion } from 'src/services/device/deviceInfo';

const options: MonitoringOptions = {
  analyticsEventEnabled: true,
  crashReportingEnabled: true,
  interactionTracingEnabled: false,
  networkRequestEnabled: true,
  networkErrorRequestEnabled: true,
  // Request bodies contain PINs, sign-on codes and refresh tokens.
  httpRequestBodyCaptureEnabled: false,
  loggingEnabled: true,
  webViewInstrumentation: true,
};

/** Call this once, before the first render. */
export function initNewRelic(): void {
  const { NEW_RELIC_IOS_TOKEN, NEW_RELIC_ANDROID_TOKEN } = buildSettings;
  monitoringAgent.start(isIos() ? NEW_RELIC_IOS_TOKEN : NEW_RELIC_ANDROID_TOKEN, options);
  monitoringAgent.setAppVersion((isIos() ? deviceInfo.buildNumber : correctVersion) ?? '');
}
