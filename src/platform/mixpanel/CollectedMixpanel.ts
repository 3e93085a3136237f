import { collect } from '../collector';
import { keyValueStorage } from '../keyValueStorage';
import { randomUuid } from '../random';
import { eventTimers } from './eventTimers';
import type { Mixpanel, MixpanelPeople, MixpanelProperties } from './types';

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

let visitor: Promise<Visitor> | undefined;

function updateVisitor(step: (current: Visitor) => Visitor): void {
  visitor = (visitor ?? restoreVisitor()).then((current) => {
    const next = step(current);
    if (next !== current) keyValueStorage.setItem(STORAGE_KEY, JSON.stringify(next)).catch(() => {});
    return next;
  });
}

function send(type: string, payload: MixpanelProperties): void {
  updateVisitor((current) => {
    collect('mixpanel', type, '', { distinct_id: current.distinctId, ...payload });
    return current;
  });
}

/** Sends the events to the operator's collector instead of the vendor's service. */
export class CollectedMixpanel implements Mixpanel {
  private readonly people: MixpanelPeople = {
    set: (properties) => send('people.set', properties),
    setOnce: (properties) => send('people.setOnce', properties),
  };

  init(): void {
    send('init', { automaticEvents: true });
  }

  registerSuperProperties(properties: MixpanelProperties): void {
    updateVisitor((current) => ({ ...current, superProperties: { ...current.superProperties, ...properties } }));
  }

  async getSuperProperties(): Promise<MixpanelProperties> {
    updateVisitor((current) => current);
    return { ...(await visitor)?.superProperties };
  }

  identify(distinctId: string): void {
    updateVisitor((current) => ({ ...current, distinctId }));
    send('identify', {});
  }

  getPeople(): MixpanelPeople {
    return this.people;
  }

  timeEvent(name: string): void {
    eventTimers.start(name);
  }

  track(name: string, properties: MixpanelProperties = {}): void {
    const duration = eventTimers.take(name);
    updateVisitor((current) => {
      collect('mixpanel', 'event', name, {
        distinct_id: current.distinctId,
        ...current.superProperties,
        ...duration,
        ...properties,
      });
      return current;
    });
  }

  reset(): void {
    eventTimers.clear();
    updateVisitor(newVisitor);
  }

  resetIf(property: string, value: unknown): void {
    updateVisitor((current) => (current.superProperties[property] === value ? newVisitor() : current));
  }
}
