export interface WebOsError {
  readonly errorCode: string | number;
  readonly errorText: string;
}

interface ServiceOptions<Result> {
  readonly method: string;
  readonly parameters?: object;
  readonly subscribe?: boolean;
  readonly onSuccess: (response: Result) => void;
  readonly onFailure: (error: WebOsError) => void;
}

interface WebOs {
  readonly service: { request<Result>(service: string, options: ServiceOptions<Result>): void };
}

interface ServiceBridge {
  onservicecallback: (text: string) => void;
  call(address: string, parameters: string): void;
}

interface WebOsGlobals {
  webOS?: WebOs;
  PalmServiceBridge?: new () => ServiceBridge;
}

const host = globalThis as WebOsGlobals;

/**
 * The bridges of open subscriptions. If nothing referred to them, they would be garbage-collected, and their callbacks
 * would no longer be called.
 */
const openBridges = new Set<ServiceBridge>();

const requestService: WebOs['service']['request'] = (service, options) => {
  const { method, parameters = {}, subscribe = false, onSuccess, onFailure } = options;
  if (!host.PalmServiceBridge) {
    onFailure({ errorCode: 'PALM_SERVICE_BRIDGE_MISSING', errorText: 'This device is no webOS television' });
    return;
  }
  const bridge = new host.PalmServiceBridge();
  openBridges.add(bridge);
  bridge.onservicecallback = (text) => {
    if (!subscribe) openBridges.delete(bridge);
    const response = JSON.parse(text);
    if (response.errorCode || response.returnValue === false) {
      onFailure(response);
    } else {
      onSuccess(response);
    }
  };
  bridge.call(`${service}/${method}`, JSON.stringify(subscribe ? { ...parameters, subscribe } : parameters));
};

/**
 * Returns the television's global `webOS` object. Where there is none, it creates one that uses the device's service
 * bridge.
 */
export function webOsPlatform(): WebOs {
  host.webOS ??= { service: { request: requestService } };
  return host.webOS;
}

export const requestLunaService = <Result>(service: string, method: string, parameters?: object): Promise<Result> =>
  new Promise((resolve, reject) => {
    webOsPlatform().service.request<Result>(`luna://${service}`, {
      method,
      parameters,
      onSuccess: resolve,
      onFailure: reject,
    });
  });
