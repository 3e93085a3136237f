import { collect } from '../collector';
import type { MonitoringAgent } from './types';

export type { MonitoredError, MonitoringAgent, MonitoringOptions } from './types';

export const monitoringAgent: MonitoringAgent = {
  start: (_applicationToken, options) => collect('monitoring', 'start', '', options),
  setAppVersion: (version) => collect('monitoring', 'appVersion', '', { version }),
  recordError: ({ name, message, stack, customAttributes }) =>
    collect('monitoring', 'error', name, {
      'exception.type': name,
      'exception.message': message,
      'exception.stacktrace': stack,
      ...Object.fromEntries(customAttributes ?? []),
    }),
  recordCustomEvent: (eventType, eventName, attributes) => collect('monitoring', eventType, eventName, attributes),
  noticeNavigation: () => collect('monitoring', 'navigation', ''),
};
