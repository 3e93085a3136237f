import { collect } from '../collector';
import { warn } from '../logger';
import type { SwrveService } from './SwrveService';
import type { Swrve, SwrveClient, SwrveProject } from './types';

const collected: SwrveClient = {
  identify: async (userId) => collect('swrve', 'identify', '', { userId }),
  userUpdate: (properties) => collect('swrve', 'userUpdate', '', properties),
  event: (name, payload) => collect('swrve', 'event', name, payload),
};

/**
 * The services, by the app ids of their projects. Each project must have only one service: a second one would number
 * its events separately, and use the same numbers again.
 */
const services = new Map<number, Promise<SwrveService>>();

async function loadService(project: SwrveProject): Promise<SwrveService> {
  try {
    const { SwrveService } = await import('./SwrveService');
    return new SwrveService(project);
  } catch (error) {
    services.delete(project.SWRVE_APP_ID);
    throw error;
  }
}

const hasService = ({ SWRVE_APP_ID, SWRVE_API_KEY }: SwrveProject) => !!SWRVE_APP_ID && !!SWRVE_API_KEY;

function serviceOf(project: SwrveProject): Promise<SwrveService> {
  const service = services.get(project.SWRVE_APP_ID) ?? loadService(project);
  services.set(project.SWRVE_APP_ID, service);
  return service;
}

function clientOf(project: SwrveProject): SwrveClient {
  const service = serviceOf(project);
  const callService = (call: (service: SwrveService) => void) =>
    void service.then(call).catch((error) => warn('swrve', error));
  callService((loaded) => loaded.start());
  return {
    identify: async (userId) => (await service).identify(userId),
    userUpdate(properties) {
      const timeMs = Date.now();
      callService((loaded) => loaded.userUpdate(properties, timeMs));
    },
    event(name, payload) {
      const timeMs = Date.now();
      callService((loaded) => loaded.event(name, payload, timeMs));
    },
  };
}

let client = collected;

export const swrve: Swrve = {
  start(project) {
    client = hasService(project) ? clientOf(project) : collected;
  },
  sendWaiting(project) {
    if (!hasService(project)) return;
    serviceOf(project)
      .then((service) => service.sendWaiting())
      .catch((error) => warn('swrve', error));
  },
  async identify(userId) {
    if (userId.includes('@')) throw new Error('An e-mail address is no user id');
    await client.identify(userId);
  },
  userUpdate: (properties) => client.userUpdate(properties),
  event: (name, payload) => client.event(name, payload),
};
