import type { AppOpener } from './types';

export const unavailableAppOpener: AppOpener = {
  getDRMLevel: async () => null,
  openApplication: () => Promise.reject(new Error('Other apps cannot be opened from here')),
};
