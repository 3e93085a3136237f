import { collect } from '../collector';
import { createEmitter } from '../createEmitter';
import { randomUuid } from '../random';
import type { AudienceMeasurement } from './types';

const instanceReady = createEmitter<string>();

export const audience: AudienceMeasurement = {
  onInstanceReady: instanceReady.subscribe,
  createInstance(parameters) {
    const instanceId = randomUuid();
    // `appid` is left out: it is the client's key for the measurement service, and reports must not contain keys.
    collect('audience', 'createInstance', '', { ...parameters, instanceId, appid: undefined });
    setTimeout(() => instanceReady.emit(instanceId), 0);
  },
  play: (instanceId, channel) => collect('audience', 'play', '', { ...channel, instanceId }),
  loadMetadata: (instanceId, metadata) => collect('audience', 'loadMetadata', '', { ...metadata, instanceId }),
  setPlayheadPosition: (instanceId, positionSeconds) =>
    collect('audience', 'playhead', '', { positionSeconds, instanceId }),
  stop: (instanceId) => collect('audience', 'stop', '', { instanceId }),
  end: (instanceId) => collect('audience', 'end', '', { instanceId }),
};
