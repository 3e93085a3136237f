import type { AppOpener } from './types';

export const getDRMLevel: AppOpener['getDRMLevel'] = async () => null;
export const openApplication: AppOpener['openApplication'] = () =>
  Promise.reject(new Error('Other apps cannot be opened from here'));
