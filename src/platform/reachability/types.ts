export type ConnectionType =
  'unknown' | 'none' | 'cellular' | 'wifi' | 'bluetooth' | 'ethernet' | 'wimax' | 'vpn' | 'other';

export interface Reachability {
  /** null until the platform has checked the connection. */
  isConnected: boolean | null;
  type: ConnectionType;
  details: {
    /** Wi-Fi signal in percent; Android only. */
    strength?: number | null;
    carrier?: string | null;
    cellularGeneration?: '2g' | '3g' | '4g' | '5g' | null;
  } | null;
}

export interface ReachabilityService {
  /**
   * Resolves to the current state. If the connection was lost less than three seconds ago, this first waits to see
   * whether it comes back.
   */
  fetch(): Promise<Reachability>;
  /**
   * Calls `listener` with the current state as soon as it is known, then on each change. Returns a function that
   * unsubscribes.
   */
  subscribe(listener: (state: Reachability) => void): () => void;
}
