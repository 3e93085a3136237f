/*
 * Checks what the client store leaves in storage and what the next start makes of it. Typically, a
 * test starts a store, dispatches changes, waits in `written` until they are stored, and then
 * creates a second store, which stands for the next run of the client. Both share only the local
 * storage, which is cleared before each test. Some tests write a text straight to the storage
 * instead, to imitate data that the current reducers wouldn't produce.
 */
import { keyValueStorage } from 'src/platform/keyValueStorage';
import type { ClientStore } from '../core/store';
import { createClientStore } from '../createStore';
import {
  getMonitoringSystemsSuccess,
  getPartnerStatusSuccess,
  loginSuccess,
  logoutRequest,
  refreshTokenFailure,
  refreshTokenRequest,
  setEntitlementTag,
  setLanguage,
  setSsoAuthData,
  setUserSelectedEnv,
  setWidevineLevel,
} from '../user/actions';

const session = { accessToken: 'secret-access', refreshToken: 'secret-refresh', userId: 'anna' };

/**
 * Waits for the restore before returning. A change dispatched earlier would count as newer than
 * the stored value and win over it.
 */
async function startedStore() {
  const { store, persistor } = createClientStore();
  await persistor.restored;
  return store;
}

let marks = 0;

/**
 * Waits until all changes are stored. Writes run one after another, so when this last change is stored, the earlier
 * ones are, too.
 */
async function written(store: ClientStore) {
  // The counter is never reset, so a mark that a second store has restored can't be taken for its
  // own new one. A lower mark doesn't end the wait early either: "mark 1" doesn't contain "mark
  // 10".
  const mark = `mark ${++marks}`;
  store.dispatch(setWidevineLevel(mark));
  // Each round yields to the event loop, because the encryption and the write need it to proceed.
  // If the mark is never stored, the loop runs until the test times out.
  while (!localStorage.getItem('user')?.includes(mark)) await new Promise((resolve) => setTimeout(resolve));
}

beforeEach(() => localStorage.clear());

test('a session, its language and its sign-on code are restored, and its secrets are stored encrypted', async () => {
  const store = await startedStore();
  store.dispatch(setSsoAuthData({ client_id: 'and-mob-vqno', code: 'secret-code' }));
  store.dispatch(loginSuccess(session));
  store.dispatch(setLanguage('fi'));
  // The error carries the request with the refresh token in plain text, so encrypting the
  // session's own fields would not be enough to pass.
  store.dispatch(
    refreshTokenFailure({ message: 'refused', request: { data: { refreshToken: 'secret-refresh' } } }, undefined),
  );
  await written(store);

  const stored = await keyValueStorage.getItem('user');
  // Finding the user id proves that the slice was written at all; otherwise, the next check would
  // also pass for an empty text. Every secret above contains "secret", so that one check covers
  // them all.
  expect(stored).toContain('anna');
  expect(stored).not.toContain('secret');
  const { user } = (await startedStore()).getState();
  expect(user).toMatchObject({ data: session, language: 'fi', ssoData: { code: 'secret-code' } });
  expect(user.refreshTokenRequest).toMatchObject({ status: 'IDLE', error: null });
});

test('a request that was pending when the last run ended is idle in the next one', async () => {
  const store = await startedStore();
  store.dispatch(loginSuccess(session));
  store.dispatch(refreshTokenRequest());
  await written(store);
  const { user } = (await startedStore()).getState();
  expect(user.refreshTokenRequest.status).toBe('IDLE');
  expect(user.data).toMatchObject({ userId: 'anna' });
});

test('a logout that the last run did not finish is finished by the next', async () => {
  const store = await startedStore();
  store.dispatch(loginSuccess(session));
  store.dispatch(setEntitlementTag('tag-of-anna'));
  store.dispatch(logoutRequest());
  await written(store);
  const next = await startedStore();
  const { user } = next.getState();
  expect(user).toMatchObject({ data: null, entitlementTag: '', logoutRequest: { status: 'IDLE' } });
  await written(next);
  // The tag contains "anna" as well, so this covers both the user id and the tag. It needs the
  // second `written`, since the storage holds the old text until the new run has written its own.
  expect(await keyValueStorage.getItem('user')).not.toContain('anna');
});

test('bad values that an earlier version has stored are dropped at the next start', async () => {
  const store = await startedStore();
  store.dispatch(loginSuccess(session));
  const sound = { systemName: 'NPAW', enabled: true };
  const partners = [null, { partnerId: 'p', status: 'ACTIVATED' }];
  // `as never` gets the malformed entries past the compiler. Lists are cleaned entry by entry: the
  // sound one stays, while null and the one without a name go.
  store.dispatch(getMonitoringSystemsSuccess([null, sound, { enabled: 'yes' }] as never));
  store.dispatch(getPartnerStatusSuccess(partners as never));
  store.dispatch(setUserSelectedEnv('production' as never));
  await written(store);
  // The cast item has its own key. Its numeric id 7 comes back as the text "7", and the image that
  // is not a text is dropped.
  await keyValueStorage.setItem('castPlayer', '{"castItem":{"id":7,"images":{"gallery_16_9":7}}}');
  const { user, player } = (await startedStore()).getState();
  expect(user.monitoringSystems).toEqual([sound]);
  expect(user.partnerStatus.partners).toEqual(partners.slice(1));
  expect(user.selectedEnv).toBe('PROD');
  expect(user.data).toMatchObject(session);
  expect(player.castItem).toEqual({ id: '7', images: {} });
});

test('restoring the stored state keeps values that have changed since the start', async () => {
  const first = await startedStore();
  first.dispatch(setLanguage('fi'));
  await written(first);
  const { store, persistor } = createClientStore();
  // Dispatched before the restore is awaited. The language then differs from its initial value, so
  // the merge skips the stored "fi".
  store.dispatch(setLanguage('da'));
  await persistor.restored;
  expect(store.getState().user.language).toBe('da');
});

// The cases are a text that can't be parsed, JSON of the wrong shape, and an object whose fields
// have wrong types. `JSON.parse` makes `__proto__` an ordinary key, so the last case also checks
// that `isGuest` doesn't get in through a prototype.
test.each(['not json', '[]', '{"language":7,"data":"x","hasDevMode":null,"__proto__":{"isGuest":true}}'])(
  'the client starts without the stored state if that is %s',
  async (text) => {
    const fresh = (await startedStore()).getState().user;
    await keyValueStorage.setItem('user', text);
    const { user } = (await startedStore()).getState();
    expect(user.language).toBe(fresh.language);
    expect(user.hasDevMode).toBe(false);
    expect(user.isGuest).toBe(false);
    expect(user.data).toBeNull();
  },
);
