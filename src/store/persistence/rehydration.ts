import type { StoreAction } from '../core/types';
import type { StoreState } from '../state';
import { PERSISTED_FIELDS, PERSISTED_SLICES, type PersistedState } from './persistedFields';

const RESTORED = 'persistence::RESTORED';

type Reducer = (state: StoreState | undefined, action: StoreAction) => StoreState;

export const restored = (persisted: PersistedState): StoreAction<PersistedState> => ({
  type: RESTORED,
  payload: persisted,
});

export function withRehydration(reducer: Reducer): Reducer {
  const initialState = reducer(undefined, { type: 'persistence::INITIAL' });
  return (state, action) =>
    action.type === RESTORED && state ? mergeState(state, initialState, action.payload) : reducer(state, action);
}

/**
 * Restores only fields that still have their initial value. If a flow has changed a field since the start, its value is
 * newer.
 */
function mergeState(state: StoreState, initialState: StoreState, persisted: PersistedState): StoreState {
  const merged = { ...state };
  for (const slice of PERSISTED_SLICES) {
    const current = state[slice] as unknown as Record<string, unknown>;
    const initial = initialState[slice] as unknown as Record<string, unknown>;
    const usable = Object.entries(persisted[slice] ?? {}).filter(
      ([field, value]) =>
        PERSISTED_FIELDS[slice].isPersisted(field) &&
        field in initial &&
        current[field] === initial[field] &&
        isSameKind(initial[field], value),
    );
    Object.assign(merged, { [slice]: { ...current, ...Object.fromEntries(usable) } });
  }
  return merged;
}

/**
 * Whether a stored value has the same type as the field's initial value. An older version of the client may have stored
 * something else under the same name.
 */
function isSameKind(initial: unknown, value: unknown): boolean {
  if (initial === null || initial === undefined) return value !== undefined;
  return typeof initial === typeof value && Array.isArray(initial) === Array.isArray(value) && value !== null;
}
