import type { TvRemote } from './types';

export type { TvRemoteEvent } from './types';

/** Phones, tablets and browsers have no TV remote. */
export const tvRemote: TvRemote = {
  isTv: false,
  subscribe: () => () => {},
  setPanGesture() {},
};
