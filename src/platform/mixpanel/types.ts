export type MixpanelProperties = Record<string, unknown>;

export interface MixpanelPeople {
  set(properties: MixpanelProperties): void;
  /** Keeps a value that the profile already has. */
  setOnce(properties: MixpanelProperties): void;
}

/**
 * The client is built anew with each configuration, the visitor and the running timers are not: all clients of one project
 * share them. Each step waits for the one before it, so that an event carries what was registered before it was tracked.
 */
export interface Mixpanel {
  init(): void;
  /** They travel with every later event, also of later runs, until `reset`. */
  registerSuperProperties(properties: MixpanelProperties): void;
  getSuperProperties(): Promise<MixpanelProperties>;
  identify(distinctId: string): void;
  getPeople(): MixpanelPeople;
  /** The next event of this name carries the seconds that have passed since now. */
  timeEvent(name: string): void;
  track(name: string, properties?: MixpanelProperties): void;
  /** Forgets who the visitor was, with all that was registered and timed. */
  reset(): void;
}
