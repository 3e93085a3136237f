export type MixpanelProperties = Record<string, unknown>;

export interface MixpanelPeople {
  set(properties: MixpanelProperties): void;
  /** Sets only the properties that the profile doesn't have yet. */
  setOnce(properties: MixpanelProperties): void;
}

/**
 * A connection to one project of Mixpanel. Each new configuration creates another one, but all connections of a project
 * share the visitor and the running timers. Calls are carried out one after another, so that an event contains the
 * properties that were registered before it.
 */
export interface Mixpanel {
  init(): void;
  /** Adds these properties to every later event, also after a restart, until `reset`. */
  registerSuperProperties(properties: MixpanelProperties): void;
  getSuperProperties(): Promise<MixpanelProperties>;
  identify(distinctId: string): void;
  getPeople(): MixpanelPeople;
  /** Starts a timer: the next event of this name contains the seconds since this call. */
  timeEvent(name: string): void;
  track(name: string, properties?: MixpanelProperties): void;
  /** Forgets the visitor, the registered properties and the running timers. */
  reset(): void;
  /** Like `reset`, but only if the property has this value, which an earlier run may have registered. */
  resetIf(property: string, value: unknown): void;
}
