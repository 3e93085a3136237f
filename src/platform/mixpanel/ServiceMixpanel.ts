import type MixpanelMain from 'mixpanel-react-native/javascript/mixpanel-main';
import { warn } from '../logger';
import { randomUuid } from '../random';
import { eventTimers } from './eventTimers';
import type { Mixpanel, MixpanelPeople, MixpanelProperties } from './types';

/**
 * One service for each project key. Two services with the same key would share one queue, and send its events twice.
 */
const services = new Map<string, Promise<MixpanelMain>>();

/** Sends the events to the vendor's service. Events that can't be sent yet are stored on the device. */
export class ServiceMixpanel implements Mixpanel {
  private readonly people: MixpanelPeople = {
    set: (properties) => this.enqueue((service) => service.set(this.key, properties)),
    setOnce: (properties) => this.enqueue((service) => service.setOnce(this.key, properties)),
  };

  constructor(private readonly key: string) {}

  init(): void {
    this.enqueue(async () => {});
  }

  registerSuperProperties(properties: MixpanelProperties): void {
    this.enqueue((service) => service.registerSuperProperties(this.key, properties));
  }

  async getSuperProperties(): Promise<MixpanelProperties> {
    const service = await this.service();
    return { ...(await service.getSuperProperties(this.key)) };
  }

  identify(distinctId: string): void {
    this.enqueue((service) => service.identify(this.key, distinctId));
  }

  getPeople(): MixpanelPeople {
    return this.people;
  }

  timeEvent(name: string): void {
    eventTimers.start(name);
  }

  track(name: string, properties: MixpanelProperties = {}): void {
    // With this id, the service recognises an event that arrives a second time.
    const event = { time: Date.now(), $insert_id: randomUuid(), ...eventTimers.take(name), ...properties };
    this.enqueue((service) => service.track(this.key, name, event));
  }

  reset(): void {
    eventTimers.clear();
    this.enqueue((service) => this.forgetVisitor(service));
  }

  resetIf(property: string, value: unknown): void {
    this.enqueue(async (service) => {
      const properties = await service.getSuperProperties(this.key);
      if (properties[property] === value) await this.forgetVisitor(service);
    });
  }

  private forgetVisitor(service: MixpanelMain): Promise<void> {
    // The library only sends updates of a user's profile while it knows a user. Those that still wait are sent now,
    // because perhaps nobody signs in again.
    service.flush(this.key);
    return service.reset(this.key);
  }

  private service(): Promise<MixpanelMain> {
    const service =
      services.get(this.key) ?? import('./startService').then(({ startService }) => startService(this.key));
    services.set(this.key, service);
    return service;
  }

  private enqueue(step: (service: MixpanelMain) => Promise<void>): void {
    const drop = (error: unknown) => warn('ServiceMixpanel', error);
    const next = this.service().then(async (service) => {
      await step(service).catch(drop);
      return service;
    });
    next.catch(drop);
    services.set(this.key, next);
  }
}
