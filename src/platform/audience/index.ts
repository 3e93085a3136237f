import { collect } from '../collector';
import { randomUuid } from '../random';
import type { AudienceMeasurement } from './types';

const readyListeners = new Set<(instanceId: string) => void>();

export const audience: AudienceMeasurement = {
  onInstanceReady(listener) {
    readyListeners.add(listener);
    return () => {
      readyListeners.delete(listener);
    };
  },
  createInstance(parameters) {
    const instanceId = randomUuid();
    // The application's id is a key of the service.
    collect('audience', 'createInstance', instanceId, { ...parameters, appid: undefined });
    setTimeout(() => {
      for (const listener of [...readyListeners]) listener(instanceId);
    }, 0);
  },
  play: (instanceId, channel) => collect('audience', 'play', instanceId, channel),
  loadMetadata: (instanceId, metadata) => collect('audience', 'loadMetadata', instanceId, metadata),
  setPlayheadPosition: (instanceId, positionSeconds) =>
    collect('audience', 'playhead', instanceId, { positionSeconds }),
  stop: (instanceId) => collect('audience', 'stop', instanceId),
  end: (instanceId) => collect('audience', 'end', instanceId),
};
