export interface MonitoringOptions {
  analyticsEventEnabled: boolean;
  crashReportingEnabled: boolean;
  interactionTracingEnabled: boolean;
  networkRequestEnabled: boolean;
  networkErrorRequestEnabled: boolean;
  /** Never on: request bodies hold PINs and session secrets. */
  httpRequestBodyCaptureEnabled: false;
  loggingEnabled: boolean;
  webViewInstrumentation: boolean;
}

export type MonitoredError = Error & { customAttributes?: ReadonlyMap<string, unknown> };

export interface MonitoringAgent {
  start(applicationToken: string, options: MonitoringOptions): void;
  setAppVersion(version: string): void;
  recordError(error: MonitoredError): void;
  recordCustomEvent(eventType: string, eventName: string, attributes: object): void;
  /** Tells the agent that another screen shows. */
  noticeNavigation(): void;
}
