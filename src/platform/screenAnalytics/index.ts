import { collect } from '../collector';
import type { ScreenAnalytics } from './types';

let isCollecting = true;

async function send(type: string, name: string, payload?: object) {
  if (isCollecting) collect('screenAnalytics', type, name, payload);
}

export const screenAnalytics: ScreenAnalytics = {
  setCollectionEnabled(isEnabled) {
    isCollecting = isEnabled;
  },
  isRunningInTestLab: async () => false,
  logScreenView: (screen) => send('screenView', screen.screenName, screen),
  logEvent: (name, parameters) => send('event', name, parameters),
  setUserId: (id) => send('userId', '', { id }),
  setUserProperty: (name, value) => send('userProperty', name, { value }),
};
