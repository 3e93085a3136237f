import type { StoreState } from '../state';

export type KeptSlice = 'user' | 'config' | 'player' | 'profiles';

interface KeptFields {
  storageKey: string;
  keeps: (field: string) => boolean;
}

const only =
  (...fields: string[]) =>
  (field: string) =>
    fields.includes(field);

const allBut =
  (...fields: string[]) =>
  (field: string) =>
    !fields.includes(field);

/** What outlives a run of the client. Everything else starts from its slice's initial state. */
export const KEPT_FIELDS: Record<KeptSlice, KeptFields> = {
  user: {
    storageKey: 'user',
    keeps: allBut('isGuest', 'showCastModal', 'consentsRequest', 'updateConsentsRequest', 'initialDeeplinkHandled'),
  },
  config: { storageKey: 'config', keeps: only('layout', 'languages', 'api') },
  player: { storageKey: 'castPlayer', keeps: only('castItem') },
  profiles: { storageKey: 'profiles', keeps: only('isRememberMeActive', 'rememberProfileId') },
};

export const KEPT_SLICES = Object.keys(KEPT_FIELDS) as KeptSlice[];

export type KeptState = { [Slice in KeptSlice]?: Partial<StoreState[Slice]> };
