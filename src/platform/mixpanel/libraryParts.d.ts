/** The parts of the library that its own types leave out. */
declare module 'mixpanel-react-native/javascript/mixpanel-main' {
  import type { MixpanelAsyncStorage } from 'mixpanel-react-native';

  type Properties = Record<string, unknown>;

  export default class MixpanelMain {
    constructor(key: string, automaticEvents: boolean, storage: MixpanelAsyncStorage);
    initialize(
      key: string,
      automaticEvents: boolean,
      isOptedOut: boolean,
      superProperties: Properties,
      serverUrl: string,
    ): Promise<void>;
    registerSuperProperties(key: string, properties: Properties): Promise<void>;
    getSuperProperties(key: string): Promise<Properties>;
    identify(key: string, distinctId: string): Promise<void>;
    set(key: string, properties: Properties): Promise<void>;
    setOnce(key: string, properties: Properties): Promise<void>;
    track(key: string, name: string, properties: Properties): Promise<void>;
    flush(key: string): void;
    reset(key: string): Promise<void>;
  }
}

declare module 'mixpanel-react-native/javascript/mixpanel-network' {
  interface Batch {
    token: string;
    endpoint: string;
    data: object[];
    serverURL: string;
  }
  export const MixpanelNetwork: { sendRequest(batch: Batch): Promise<unknown> };
}

declare module 'mixpanel-react-native/javascript/mixpanel-queue' {
  export const MixpanelQueueManager: {
    enqueue(token: string, type: string, data: object): Promise<void>;
    getQueue(token: string, type: string): object[];
    spliceQueue(token: string, type: string, start: number, deleteCount: number): Promise<void>;
    identifyUserQueue(token: string): Promise<object[]>;
  };
}
