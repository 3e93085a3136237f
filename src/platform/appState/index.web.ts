import type { AppStateService } from './types';

export type { AppStateName } from './types';

export const appState: AppStateService = {
  current: () => (globalThis.document?.visibilityState === 'hidden' ? 'background' : 'active'),
  subscribe(listener) {
    const onChange = () => listener(appState.current());
    globalThis.document?.addEventListener('visibilitychange', onChange);
    return () => globalThis.document?.removeEventListener('visibilitychange', onChange);
  },
};
