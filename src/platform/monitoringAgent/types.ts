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

export interface FailedRequest {
  method: string;
  url: string;
  /** Missing when no answer came. */
  status?: number;
  durationMs: number;
}

export interface MonitoringAgent {
  /** From here on, errors that nobody catches are recorded, as the options say. */
  start(applicationToken: string, options: MonitoringOptions): void;
  setAppVersion(version: string): void;
  /** For a failure that the client has handled. */
  recordError(error: MonitoredError): void;
  /** For an error that left the user without a screen, or would have. */
  recordCrash(error: unknown): void;
  recordFailedRequest(request: FailedRequest): void;
  recordCustomEvent(eventType: string, eventName: string, attributes: object): void;
  /** Tells the agent that another screen shows. */
  noticeNavigation(screenName?: string): void;
}
