import { AppState, type AppStateStatus } from 'react-native';
import type { AppStateName, AppStateService } from './types';

export type { AppStateName } from './types';

const toName = (status: AppStateStatus | null): AppStateName =>
  status === 'active' || status === 'inactive' || status === 'background' ? status : 'unknown';

export const appState: AppStateService = {
  current: () => toName(AppState.currentState),
  subscribe(listener) {
    const subscription = AppState.addEventListener('change', (status) => listener(toName(status)));
    return () => subscription.remove();
  },
};
