import { useSyncExternalStore } from 'react';
import type { Cast } from './types';

export const castHooks = (cast: Cast) => ({
  useCastState: () => useSyncExternalStore(cast.onCastStateChanged, cast.getCastState),
  useCastSession: () => useSyncExternalStore(cast.onSessionChanged, cast.getCurrentSession),
});
