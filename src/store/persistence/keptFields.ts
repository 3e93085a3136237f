import { readMonitoringSystems } from 'src/services/data-manager/monitoringSystems';
import { readPartners } from 'src/services/data-manager/partners';
import { readSession } from 'src/services/data-manager/session';
import { address, oneOf, record, text } from 'src/services/records/readers';
import { RequestStatus } from '../core/types';
import type { StoreState } from '../state';

export type KeptSlice = 'user' | 'config' | 'player' | 'profiles';

interface KeptFields {
  storageKey: string;
  keeps: (field: string) => boolean;
  /**
   * The functions that check the fields, by field name. Only fields that contain a service's response have one, because
   * an earlier version of the client may have stored the response unchecked.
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
export const KEPT_FIELDS: Record<KeptSlice, KeptFields> = {
  user: {
    storageKey: 'user',
    keeps: allBut('isGuest', 'showCastModal', 'consentsRequest', 'updateConsentsRequest', 'initialDeeplinkHandled'),
    foreign: {
      data: readSession,
      monitoringSystems: readMonitoringSystems,
      partnerStatus: record({ status: oneOf(...Object.values(RequestStatus)), partners: readPartners }, 'status'),
    },
  },
  config: { storageKey: 'config', keeps: only('layout', 'languages', 'api') },
  player: {
    storageKey: 'castPlayer',
    keeps: only('castItem'),
    foreign: { castItem: record({ id: text, title: text, images: record({ gallery_16_9: address }) }) },
  },
  profiles: { storageKey: 'profiles', keeps: only('isRememberMeActive', 'rememberProfileId') },
};

export const KEPT_SLICES = Object.keys(KEPT_FIELDS) as KeptSlice[];

export type KeptState = { [Slice in KeptSlice]?: Partial<StoreState[Slice]> };

/** Checks the fields of a stored slice, so that the client can trust their types. */
export const readFields = <Fields extends object>(slice: KeptSlice, fields: Fields): Fields =>
  Object.fromEntries(
    Object.entries(fields).map(([field, value]) => [field, (KEPT_FIELDS[slice].foreign?.[field] ?? asItIs)(value)]),
  ) as Fields;

const asItIs = (value: unknown) => value;
