import { createRequestInit, withTimeout } from './webRequest';

/** Some networks drop packets without an error. Without this limit, the app would take minutes to start there. */
const PING_LIMIT_MS = 5000;

export interface Pinger {
  ping(): Promise<boolean>;
}

export abstract class BaseIPPinger implements Pinger {
  /**
   * The public address that is requested to test the internet connection. A host may set another one before it builds
   * the library.
   */
  static defaultIp = '1.1.1.1';

  constructor(readonly ipToPing: string = BaseIPPinger.defaultIp) {}

  abstract ping(ip?: string): Promise<boolean>;
}

export class IpPinger extends BaseIPPinger {
  /** Any response proves that there is a connection, even one with an error status. */
  async ping(ip: string = this.ipToPing): Promise<boolean> {
    try {
      await withTimeout(PING_LIMIT_MS, (signal) =>
        fetch(`https://${ip}`, createRequestInit({ method: 'HEAD', mode: 'no-cors', signal })),
      );
      return true;
    } catch {
      return false;
    }
  }
}
