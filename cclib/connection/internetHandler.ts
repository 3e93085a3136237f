import { currentTimeInMilliSeconds } from 'cclib/clock';
import { NetworkState } from './networkState';
import { NetworkStateChecker } from './networkStateChecker';
import { IpPinger, type Pinger } from './pinger';
import { converted, merged, type StateStream, withoutRepeats } from './stateStream';

const DEFAULT_CHECK_INTERVAL_MS = 5000;

const stateOf = (isConnected: boolean): NetworkState =>
  isConnected ? NetworkState.CONNECTED : NetworkState.DISCONNECTED;

/**
 * Tells whether the internet can be reached. `checkInternet` checks it at most once per interval, and otherwise returns
 * the last result.
 */
export class InternetHandler {
  private lastCheckTime = 0;
  private lastResult = true;
  private isCleared = false;
  private readonly onDemandListeners = new Set<(state: NetworkState) => void>();
  /** Callbacks that stop the running checks and subscriptions. */
  private readonly endings = new Set<() => void>();

  constructor(
    readonly checkInterval: number = DEFAULT_CHECK_INTERVAL_MS,
    readonly pinger: Pinger = new IpPinger(),
    private readonly networkStateChecker = new NetworkStateChecker(),
  ) {}

  async checkInternet(): Promise<boolean> {
    const now = currentTimeInMilliSeconds();
    let result = this.lastResult;
    if (now - this.lastCheckTime >= this.checkInterval) {
      // The time is set before the check ends, so that calls in the meantime return the previous result instead of
      // starting another check.
      this.lastCheckTime = now;
      result = await this.newCheck();
      this.lastResult = result;
    }
    for (const listener of [...this.onDemandListeners]) listener(stateOf(result));
    return result;
  }

  get networkStateFlow(): StateStream {
    return this.networkStateChecker.networkStateFlow;
  }

  /**
   * Emits whether the internet can be reached, whenever that has changed. The device's network events and calls of
   * `checkInternet` update it.
   */
  get internetStateFlow(): StateStream {
    const probed = converted(this.networkStateFlow, async (state) =>
      state === NetworkState.CONNECTED ? stateOf(await this.pinger.ping()) : state,
    );
    const onDemand: StateStream = (listener) => {
      this.onDemandListeners.add(listener);
      return () => void this.onDemandListeners.delete(listener);
    };
    return withoutRepeats(merged(probed, onDemand));
  }

  isInternetAvailable(): Promise<boolean> {
    return new Promise((resolve, reject) => {
      const cancel = () => reject(new Error('The internet check was cancelled'));
      if (this.isCleared) {
        cancel();
        return;
      }
      this.endings.add(cancel);
      this.checkInternet()
        .then(resolve, reject)
        .finally(() => this.endings.delete(cancel));
    });
  }

  subscribeToNetworkChanges(callback: (state: NetworkState) => void): void {
    this.subscribe(this.networkStateFlow, callback);
  }

  subscribeToInternetChanges(callback: (state: NetworkState) => void): void {
    this.subscribe(this.internetStateFlow, callback);
  }

  clear(): void {
    this.isCleared = true;
    for (const end of this.endings) end();
    this.endings.clear();
  }

  private subscribe(stream: StateStream, callback: (state: NetworkState) => void): void {
    if (!this.isCleared) this.endings.add(stream(callback));
  }

  private async newCheck(): Promise<boolean> {
    const state = await this.networkStateChecker.getCurrentNetworkState();
    return state === NetworkState.CONNECTED && this.pinger.ping();
  }
}
