import { keyValueStorage } from 'src/platform/keyValueStorage';
import { createClientStore } from '../createStore';
import {
  loginSuccess,
  logoutRequest,
  refreshTokenFailure,
  refreshTokenRequest,
  setEntitlementTag,
  setLanguage,
  setSsoAuthData,
} from '../user/actions';

const session = { accessToken: 'secret-access', refreshToken: 'secret-refresh', userId: 'anna' };

async function startedStore() {
  const { store, persistor } = createClientStore();
  await persistor.restored;
  return store;
}

/** Storage and ciphers answer over several turns: all is written once the text stays as it is. */
async function written() {
  let last: string | null;
  do {
    last = localStorage.getItem('user');
    await new Promise((resolve) => setTimeout(resolve, 50));
  } while (last === null || last !== localStorage.getItem('user'));
}

beforeEach(() => localStorage.clear());

test('a session, its language and its sign-on code come back, and none of its secrets lies in the clear', async () => {
  const store = await startedStore();
  store.dispatch(setSsoAuthData({ client_id: 'and-mob-vqno', code: 'secret-code' }));
  store.dispatch(loginSuccess(session));
  store.dispatch(setLanguage('fi'));
  store.dispatch(
    refreshTokenFailure({ message: 'refused', request: { data: { refreshToken: 'secret-refresh' } } }, undefined),
  );
  await written();

  const stored = await keyValueStorage.getItem('user');
  expect(stored).toContain('anna');
  expect(stored).not.toContain('secret');
  const { user } = (await startedStore()).getState();
  expect(user).toMatchObject({ data: session, language: 'fi', ssoData: { code: 'secret-code' } });
  expect(user.refreshTokenRequest).toMatchObject({ status: 'IDLE', error: null });
});

test('a request that the last run left under way is at rest in the next', async () => {
  const store = await startedStore();
  store.dispatch(loginSuccess(session));
  store.dispatch(refreshTokenRequest());
  await written();
  const { user } = (await startedStore()).getState();
  expect(user.refreshTokenRequest.status).toBe('IDLE');
  expect(user.data).toMatchObject({ userId: 'anna' });
});

test('a logout that the last run did not finish is finished by the next', async () => {
  const store = await startedStore();
  store.dispatch(loginSuccess(session));
  store.dispatch(setEntitlementTag('tag-of-anna'));
  store.dispatch(logoutRequest());
  await written();
  const { user } = (await startedStore()).getState();
  expect(user).toMatchObject({ data: null, entitlementTag: '', logoutRequest: { status: 'IDLE' } });
  await written();
  expect(await keyValueStorage.getItem('user')).not.toContain('anna');
});

test('what changed before the stored state arrived is newer and stays', async () => {
  const first = await startedStore();
  first.dispatch(setLanguage('fi'));
  await written();
  const { store, persistor } = createClientStore();
  store.dispatch(setLanguage('da'));
  await persistor.restored;
  expect(store.getState().user.language).toBe('da');
});

test.each(['not json', '[]', '{"language":7,"data":"x","hasDevMode":null,"__proto__":{"isGuest":true}}'])(
  'stored state that reads %s starts the client afresh',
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
