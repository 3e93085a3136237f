import type { TvRemote } from './types';

export type { TvRemoteEvent } from './types';

/** Neither phones and tablets nor browsers have one. */
export const tvRemote: TvRemote = {
  isTv: false,
  subscribe: () => () => {},
  setPanGesture() {},
};
