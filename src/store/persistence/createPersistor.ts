import { keyValueStorage } from 'src/platform/keyValueStorage';
import { warn } from 'src/platform/logger';
import type { ClientStore } from '../core/store';
import { logoutSuccess } from '../user/actions';
import { KEPT_FIELDS, KEPT_SLICES, type KeptSlice, type KeptState, readFields } from './keptFields';
import { restored } from './restoredState';
import { withOpenedSecrets, withSealedSecrets } from './sessionSecrets';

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
    const kept = await readKeptState();
    const user = kept.user && readFields('user', await withOpenedSecrets(kept.user));
    isSessionLost = !!kept.user?.data && !user?.data;
    store.dispatch(restored({ ...kept, user }));
  } catch (error) {
    warn('createPersistor', error);
  }
  for (const slice of KEPT_SLICES) keepWriting(store, slice);
  // The session could not be read, so the rest of this user's data is deleted, as at a logout. `keepWriting` then also
  // deletes it on the device.
  if (isSessionLost) store.dispatch(logoutSuccess());
}

async function readKeptState(): Promise<KeptState> {
  const slices = await Promise.all(KEPT_SLICES.map(async (slice) => [slice, await readSlice(slice)] as const));
  return Object.fromEntries(slices.filter(([, fields]) => fields));
}

async function readSlice(slice: KeptSlice): Promise<object | undefined> {
  try {
    const fields = JSON.parse((await keyValueStorage.getItem(KEPT_FIELDS[slice].storageKey)) ?? 'null');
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
function keepWriting(store: ClientStore, slice: KeptSlice) {
  const { storageKey, keeps } = KEPT_FIELDS[slice];
  const keptFieldsNow = () =>
    Object.fromEntries(Object.entries(store.getState()[slice]).filter(([field]) => keeps(field)));
  let written: Record<string, unknown> = keptFieldsNow();
  let seenSlice = store.getState()[slice];
  let isWriting = false;

  const write = async () => {
    if (isWriting) return;
    isWriting = true;
    for (let fields = keptFieldsNow(); !isSameRecord(fields, written); fields = keptFieldsNow()) {
      written = fields;
      try {
        const storable = slice === 'user' ? await withSealedSecrets(fields) : fields;
        await keyValueStorage.setItem(storageKey, JSON.stringify(storable));
      } catch (error) {
        warn('keepWriting', error);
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
