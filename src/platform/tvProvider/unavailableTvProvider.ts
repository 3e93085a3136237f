import type { TvProvider } from './types';

const refuse = () => Promise.reject(new Error('This device knows no TV provider'));

export const unavailableTvProvider: TvProvider = {
  checkAccessStatus: refuse,
  enqueueAuthenticationRequest: refuse,
  enqueueMetadataRequest: refuse,
  initiateTVProviderLogout: async () => {},
};
