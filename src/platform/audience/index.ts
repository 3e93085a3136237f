import { collect } from '../collector';
import { listeners } from '../listeners';
import { randomUuid } from '../random';
import type { AudienceMeasurement } from './types';

const instanceReady = listeners<string>();

export const audience: AudienceMeasurement = {
  onInstanceReady: instanceReady.add,
  createInstance(parameters) {
    const instanceId = randomUuid();
    // The application's id is a key of the service.
    collect('audience', 'createInstance', instanceId, { ...parameters, appid: undefined });
    setTimeout(() => instanceReady.tell(instanceId), 0);
  },
  play: (instanceId, channel) => collect('audience', 'play', instanceId, channel),
  loadMetadata: (instanceId, metadata) => collect('audience', 'loadMetadata', instanceId, metadata),
  setPlayheadPosition: (instanceId, positionSeconds) =>
    collect('audience', 'playhead', instanceId, { positionSeconds }),
  stop: (instanceId) => collect('audience', 'stop', instanceId),
  end: (instanceId) => collect('audience', 'end', instanceId),
};
