export interface WebOsError {
  readonly errorCode: string | number;
  readonly errorText: string;
}

interface ServiceOptions<Answer> {
  readonly method: string;
  readonly parameters?: object;
  readonly subscribe?: boolean;
  readonly onSuccess: (answer: Answer) => void;
  readonly onFailure: (error: WebOsError) => void;
}

interface WebOs {
  readonly service: { request<Answer>(service: string, options: ServiceOptions<Answer>): void };
}

interface ServiceBridge {
  onservicecallback: (answer: string) => void;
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
    const answer = JSON.parse(text);
    if (answer.errorCode || answer.returnValue === false) {
      onFailure(answer);
    } else {
      onSuccess(answer);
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

export const requestLunaService = <Answer>(service: string, method: string, parameters?: object): Promise<Answer> =>
  new Promise((resolve, reject) => {
    webOsPlatform().service.request<Answer>(`luna://${service}`, {
      method,
      parameters,
      onSuccess: resolve,
      onFailure: reject,
    });
  });
