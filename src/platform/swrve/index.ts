import { collect } from '../collector';
import type { SwrveClient } from './types';

export const swrve: SwrveClient = {
  identify: async (userId) => collect('swrve', 'identify', '', { userId }),
  userUpdate: (properties) => collect('swrve', 'userUpdate', '', properties),
  event: (name, payload) => collect('swrve', 'event', name, payload),
};
