import { keyValueStorage } from 'src/platform/keyValueStorage';
import { warn } from 'src/platform/logger';
import type { ClientStore } from '../core/store';
import { logoutSuccess } from '../user/actions';
import {
  PERSISTED_FIELDS,
  PERSISTED_SLICES,
  type PersistedSlice,
  type PersistedState,
  readFields,
} from './persistedFields';
import { restored } from './rehydration';
import { decryptSecrets, encryptSecrets } from './sessionSecrets';

export interface Persistor {
  /**
   * Resolves when the state of the last run is in the store. Never rejects: if the state can't be read, the client
   * starts without it.
   */
  restored: Promise<void>;
}

export function createPersistor(store: ClientStore): Persistor {
  return { restored: restore(store) };
}

async function restore(store: ClientStore) {
  let isSessionLost = false;
  try {
    const persisted = await readPersistedState();
    const user = persisted.user && readFields('user', await decryptSecrets(persisted.user));
    isSessionLost = !!persisted.user?.data && !user?.data;
    store.dispatch(restored({ ...persisted, user }));
  } catch (error) {
    warn('createPersistor', error);
  }
  for (const slice of PERSISTED_SLICES) persistSlice(store, slice);
  // The session could not be read, so the rest of this user's data is deleted, as at a logout. `persistSlice` then also
  // deletes it on the device.
  if (isSessionLost) store.dispatch(logoutSuccess());
}

async function readPersistedState(): Promise<PersistedState> {
  const slices = await Promise.all(PERSISTED_SLICES.map(async (slice) => [slice, await readSlice(slice)] as const));
  return Object.fromEntries(slices.filter(([, fields]) => fields));
}

async function readSlice(slice: PersistedSlice): Promise<object | undefined> {
  try {
    const fields = JSON.parse((await keyValueStorage.getItem(PERSISTED_FIELDS[slice].storageKey)) ?? 'null');
    if (!fields || typeof fields !== 'object' || Array.isArray(fields)) return undefined;
    // The fields of the user slice are checked later, because its secrets have to be decrypted first.
    return slice === 'user' ? fields : readFields(slice, fields);
  } catch {
    return undefined;
  }
}

/**
 * Stores a slice on the device whenever one of its stored fields has changed. If it changes several times during a
 * write, only the newest state is written next.
 */
function persistSlice(store: ClientStore, slice: PersistedSlice) {
  const { storageKey, isPersisted } = PERSISTED_FIELDS[slice];
  const getPersistedFields = () =>
    Object.fromEntries(Object.entries(store.getState()[slice]).filter(([field]) => isPersisted(field)));
  let written: Record<string, unknown> = getPersistedFields();
  let seenSlice = store.getState()[slice];
  let isWriting = false;

  const write = async () => {
    if (isWriting) return;
    isWriting = true;
    for (let fields = getPersistedFields(); !isSameRecord(fields, written); fields = getPersistedFields()) {
      written = fields;
      try {
        const storable = slice === 'user' ? await encryptSecrets(fields) : fields;
        await keyValueStorage.setItem(storageKey, JSON.stringify(storable));
      } catch (error) {
        warn('persistSlice', error);
      }
    }
    isWriting = false;
  };
  store.subscribe(() => {
    // This listener runs after every action, and most actions don't change the slice.
    if (store.getState()[slice] === seenSlice) return;
    seenSlice = store.getState()[slice];
    void write();
  });
}

const isSameRecord = (left: Record<string, unknown>, right: Record<string, unknown>) =>
  Object.keys(left).length === Object.keys(right).length &&
  Object.entries(left).every(([field, value]) => Object.is(value, right[field]));
