import { keyValueStorage } from 'src/platform/keyValueStorage';
import { warn } from 'src/platform/logger';
import type { ClientStore } from '../core/store';
import { logoutSuccess } from '../user/actions';
import { KEPT_FIELDS, KEPT_SLICES, type KeptSlice, type KeptState, readFields } from './keptFields';
import { restored } from './restoredState';
import { withOpenedSecrets, withSealedSecrets } from './sessionSecrets';

export interface Persistor {
  /** Ends when the kept state of the last run is in the store. Never fails: without it the client starts afresh. */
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
  // What else was kept of that user goes the way it does at a logout, and is written so.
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
    // The user's secrets have to be opened first.
    return slice === 'user' ? fields : readFields(slice, fields);
  } catch {
    return undefined;
  }
}

/** Writes a slice each time one of its kept fields has changed; while one write runs, only the newest state waits. */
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
    // Most actions leave the slice as it is, and this runs after every one.
    if (store.getState()[slice] === seenSlice) return;
    seenSlice = store.getState()[slice];
    void write();
  });
}

const isSameRecord = (left: Record<string, unknown>, right: Record<string, unknown>) =>
  Object.keys(left).length === Object.keys(right).length &&
  Object.entries(left).every(([field, value]) => Object.is(value, right[field]));
