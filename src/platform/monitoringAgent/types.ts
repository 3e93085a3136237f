export interface MonitoringOptions {
  analyticsEventEnabled: boolean;
  crashReportingEnabled: boolean;
  interactionTracingEnabled: boolean;
  networkRequestEnabled: boolean;
  networkErrorRequestEnabled: boolean;
  /** Always off, because request bodies contain PINs and session secrets. */
  httpRequestBodyCaptureEnabled: false;
  loggingEnabled: boolean;
  webViewInstrumentation: boolean;
}

export type MonitoredError = Error & { customAttributes?: ReadonlyMap<string, unknown> };

export interface FailedRequest {
  method: string;
  url: string;
  /** Undefined if there was no response. */
  status?: number;
  durationMs: number;
}

export interface MonitoringAgent {
  /** Starts to record uncaught errors, if the options allow it. */
  start(applicationToken: string, options: MonitoringOptions): void;
  setAppVersion(version: string): void;
  /** Records an error that the client has handled. */
  recordError(error: MonitoredError): void;
  /** Records an error that nobody has handled, or that only the error boundary around all screens has caught. */
  recordCrash(error: unknown): void;
  recordFailedRequest(request: FailedRequest): void;
  recordCustomEvent(eventType: string, eventName: string, attributes: object): void;
  /** Call this when another screen opens. */
  noticeNavigation(screenName?: string): void;
}
