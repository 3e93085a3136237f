import { collect } from '../collector';
import { keyValueStorage } from '../keyValueStorage';
import { randomUuid } from '../random';
import type { MixpanelPeople, MixpanelProperties } from './types';

export type { MixpanelPeople, MixpanelProperties } from './types';

interface Visitor {
  distinctId: string;
  superProperties: MixpanelProperties;
}

const STORAGE_KEY = 'mixpanelVisitor';

const newVisitor = (): Visitor => ({ distinctId: randomUuid(), superProperties: {} });

async function restoreVisitor(): Promise<Visitor> {
  try {
    return { ...newVisitor(), ...JSON.parse((await keyValueStorage.getItem(STORAGE_KEY)) ?? '{}') };
  } catch {
    return newVisitor();
  }
}

/**
 * The client is built anew with each configuration, the visitor and the running timers are not: all clients share them.
 * Each step waits for the one before it, so that an event carries what was registered before it was tracked.
 */
let visitor: Promise<Visitor> | undefined;
const timedSinceMs = new Map<string, number>();

function nextStep(step: (current: Visitor) => Visitor): void {
  visitor = (visitor ?? restoreVisitor()).then((current) => {
    const next = step(current);
    if (next !== current) keyValueStorage.setItem(STORAGE_KEY, JSON.stringify(next)).catch(() => {});
    return next;
  });
}

function send(type: string, name: string, payload: MixpanelProperties): void {
  nextStep((current) => {
    collect('mixpanel', type, name, { distinct_id: current.distinctId, ...payload });
    return current;
  });
}

export class Mixpanel {
  private readonly people: MixpanelPeople = {
    set: (properties) => send('people.set', '', properties),
    setOnce: (properties) => send('people.setOnce', '', properties),
  };

  /** The project's token is for the service only. */
  constructor(
    _token: string,
    private readonly automaticEvents: boolean,
  ) {}

  init(): void {
    send('init', '', { automaticEvents: this.automaticEvents });
  }

  /** They travel with every later event, also of later runs, until `reset`. */
  registerSuperProperties(properties: MixpanelProperties): void {
    nextStep((current) => ({ ...current, superProperties: { ...current.superProperties, ...properties } }));
  }

  async getSuperProperties(): Promise<MixpanelProperties> {
    nextStep((current) => current);
    return { ...(await visitor)?.superProperties };
  }

  identify(distinctId: string): void {
    nextStep((current) => ({ ...current, distinctId }));
    send('identify', distinctId, {});
  }

  getPeople(): MixpanelPeople {
    return this.people;
  }

  /** The next event of this name carries the seconds that have passed since now. */
  timeEvent(name: string): void {
    timedSinceMs.set(name, Date.now());
  }

  track(name: string, properties: MixpanelProperties = {}): void {
    const sinceMs = timedSinceMs.get(name);
    timedSinceMs.delete(name);
    const duration = sinceMs === undefined ? {} : { $duration: (Date.now() - sinceMs) / 1000 };
    nextStep((current) => {
      collect('mixpanel', 'event', name, {
        distinct_id: current.distinctId,
        ...current.superProperties,
        ...duration,
        ...properties,
      });
      return current;
    });
  }

  /** Forgets who the visitor was, with all that was registered and timed. */
  reset(): void {
    timedSinceMs.clear();
    nextStep(newVisitor);
  }
}
