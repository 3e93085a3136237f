import { Env } from 'src/environments/env';
import { readMonitoringSystems } from 'src/services/data-manager/monitoringSystems';
import { readPartners } from 'src/services/data-manager/partners';
import { readSession } from 'src/services/data-manager/session';
import { oneOf, record, text, url } from 'src/services/records/readers';
import { RequestStatus } from '../core/types';
import type { StoreState } from '../state';

export type PersistedSlice = 'user' | 'config' | 'player' | 'profiles';

interface PersistConfig {
  storageKey: string;
  isPersisted: (field: string) => boolean;
  /**
   * The functions that check the fields, by field name. Two kinds of fields have one: those with a service's response,
   * which an earlier version of the client may have stored unchecked, and the environment, because nothing loads with an
   * unknown one.
   */
  foreign?: Record<string, (value: unknown) => unknown>;
}

const only =
  (...fields: string[]) =>
  (field: string) =>
    fields.includes(field);

const allBut =
  (...fields: string[]) =>
  (field: string) =>
    !fields.includes(field);

/** The fields that are stored on the device for the next start. All others start with their initial value. */
export const PERSISTED_FIELDS: Record<PersistedSlice, PersistConfig> = {
  user: {
    storageKey: 'user',
    isPersisted: allBut(
      'isGuest',
      'showCastModal',
      'consentsRequest',
      'updateConsentsRequest',
      'initialDeeplinkHandled',
    ),
    foreign: {
      data: readSession,
      selectedEnv: oneOf(...Object.values(Env), 'RELEASE'),
      monitoringSystems: readMonitoringSystems,
      partnerStatus: record({ status: oneOf(...Object.values(RequestStatus)), partners: readPartners }, 'status'),
    },
  },
  config: { storageKey: 'config', isPersisted: only('layout', 'languages', 'api') },
  player: {
    storageKey: 'castPlayer',
    isPersisted: only('castItem'),
    foreign: { castItem: record({ id: text, title: text, images: record({ gallery_16_9: url }) }) },
  },
  profiles: { storageKey: 'profiles', isPersisted: only('isRememberMeActive', 'rememberProfileId') },
};

export const PERSISTED_SLICES = Object.keys(PERSISTED_FIELDS) as PersistedSlice[];

export type PersistedState = { [Slice in PersistedSlice]?: Partial<StoreState[Slice]> };

/** Checks the fields of a stored slice, so that the client can trust their types. */
export const readFields = <Fields extends object>(slice: PersistedSlice, fields: Fields): Fields =>
  Object.fromEntries(
    Object.entries(fields).map(([field, value]) => [
      field,
      (PERSISTED_FIELDS[slice].foreign?.[field] ?? identity)(value),
    ]),
  ) as Fields;

const identity = (value: unknown) => value;
