import * as navigation from 'src/services/navigation/navigation';
import type { Profile } from 'src/services/profiles/profileTypes';
import { ACTIVATION_TYPE, PROFILE_TYPE } from 'src/services/profiles/profileTypes';
import { getConfigRequest } from 'src/store/config/actions';
import { store } from 'src/store/core/store';
import type { StoreAction } from 'src/store/core/types';
import { setActiveProfile, setProfiles } from 'src/store/profiles/actions';
import { delayedResponse, type FakeResponse, type SentRequest, startStore } from 'src/store/testing/startStore';
import { loginSuccess, logoutSuccess, setLanguage } from 'src/store/user/actions';
import { selectLanguage } from 'src/store/user/selectors';
import { refetchProfileList } from './profileList';
import { createProfileOperations, type ProfileProgress } from './profileOperations';

const configLoads: unknown[] = [];
jest.mock('src/store/config/flows/onGetConfig', () => ({
  onGetConfig: function* onGetConfig({ payload }: StoreAction) {
    configLoads.push(payload);
    yield;
  },
}));

const routes = {
  User: {
    user_profiles: '/profiles',
    activate_profile: '/profiles/{profileId}/active',
    initialize_profile: '/profiles/initialized',
    verify_pin: '/pin',
  },
  Vod: { bookmark: '/bookmark' },
};
const owner: Profile = { id: 'owner', name: 'Anna', default: true, avatarId: 'fox' };
const kid: Profile = { id: 'kid', name: 'Kim', kids: true, parentalLevel: 7 };

const deleted: FakeResponse = { status: 404, body: { errorCode: 1405 } };

const goBack = jest.spyOn(navigation.navigationRef, 'goBack').mockImplementation(() => {});
jest.spyOn(navigation.navigationRef, 'canGoBack').mockReturnValue(true);

/**
 * Creates the operations of a screen, for an account with an owner and a kid. The owner is active. The back end has the
 * `listed` profiles, which another device may have changed.
 */
function open(
  responses: Record<string, (request: SentRequest) => FakeResponse | Promise<FakeResponse>> = {},
  listed = [owner, kid],
) {
  const saved = listed.map((profile) => ({ ...profile }));
  const save = ({ path, body }: SentRequest) => {
    Object.assign(saved.find(({ id }) => path.endsWith(id)) ?? {}, body);
    return { body: {} };
  };
  const { store, state, dispatch, sent } = startStore(routes, {
    '/profiles': () => ({ body: { profiles: saved, initialized: true, profileId: 'kid' } }),
    '/profiles/owner': save,
    '/profiles/kid': save,
    '/bookmark': () => ({ body: {} }),
    ...responses,
  });
  dispatch(setProfiles([owner, kid]), setActiveProfile(owner));
  const progress: Partial<ProfileProgress> = {};
  const track = jest.fn();
  const operations = createProfileOperations({
    store,
    track,
    report: (changes) => void Object.assign(progress, changes),
  });
  const requests = () => sent.map(({ method, path }) => `${method} ${path}`);
  return { ...operations, progress, track, profiles: () => state().profiles, sent, requests };
}

beforeEach(() => {
  configLoads.length = 0;
  goBack.mockClear();
});

test('a loaded list updates the active profile', async () => {
  const { getProfiles, profiles, progress } = open({}, [{ ...owner, name: 'Anne' }, kid]);
  await getProfiles();
  expect(profiles()).toMatchObject({ initialized: true, activeProfile: { id: 'owner', name: 'Anne' } });
  expect(progress.isLoading).toBe(false);
});

test.each([
  ['an error', { status: 500 }],
  ['a response without profiles', { body: {} }],
])('after %s the old list stays', async (_case, response) => {
  const { getProfiles, profiles, progress } = open({ '/profiles': () => response });
  await getProfiles();
  expect(profiles().profiles).toEqual([owner, kid]);
  expect(progress).toMatchObject({ error: expect.anything(), isLoading: false });
});

test('a profile is active once the back end has activated it, whatever characters its id contains', async () => {
  const { activateProfile, profiles, track } = open({ '/profiles/a%2Fb/active': () => ({}) });
  await new Promise<void>((resolve) => {
    void activateProfile({ ...kid, id: 'a/b' }, ACTIVATION_TYPE.USER_SELECTION, true, resolve);
  });
  expect(profiles().activeProfile?.id).toBe('a/b');
  expect(configLoads).toEqual([{ isGuest: false, applyNewConditions: true }]);
  const attributes = { profile_id: 'a/b', profile_type: 'kids', activation_type: 'user_selection' };
  expect(track).toHaveBeenCalledWith('Profile Activated', attributes, { active_profile_id: 'a/b' });
});

test('if another device has deleted the chosen profile, the active one stays', async () => {
  const { activateProfile, profiles, progress, track } = open({ '/profiles/kid/active': () => deleted });
  await activateProfile(kid, ACTIVATION_TYPE.USER_SELECTION);
  expect(progress).toMatchObject({ errorActivateProfile: { response: { status: 404 } }, isActiveLoading: false });
  expect(profiles().activeProfile?.id).toBe('owner');
  expect(track).not.toHaveBeenCalled();
});

test.each<[string, () => FakeResponse | Promise<FakeResponse>]>([
  ['out of order', () => ({ status: 500 })],
  ['not found', () => ({ status: 404 })],
  ['silent', () => new Promise(() => {})],
])(
  'if the activation service is %s, a child’s profile is used anyway, and the request is retried later',
  async (_, fail) => {
    jest.useFakeTimers();
    const responses = [fail, fail];
    const { activateProfile, profiles, progress, requests } = open({
      '/profiles/kid/active': () => (responses.shift() ?? (() => deleted))(),
    });
    void activateProfile(kid, ACTIVATION_TYPE.USER_SELECTION, true);
    await jest.advanceTimersByTimeAsync(5000);
    expect(profiles().activeProfile).toMatchObject(kid);
    expect(progress.errorActivateProfile).toBeUndefined();
    await jest.advanceTimersByTimeAsync(200_000);
    expect(requests().filter((request) => request === 'PUT /profiles/kid/active')).toHaveLength(3);
    expect(profiles().profileDeletedError).toBe(true);
    jest.useRealTimers();
  },
);

test('a failed activation is not retried for a profile that is no longer active', async () => {
  jest.useFakeTimers();
  const { activateProfile, requests } = open({
    '/profiles/kid/active': () => ({ status: 500 }),
    '/profiles/owner/active': () => ({}),
  });
  await activateProfile(kid, ACTIVATION_TYPE.USER_SELECTION, true);
  await activateProfile(owner, ACTIVATION_TYPE.USER_SELECTION, true);
  await jest.advanceTimersByTimeAsync(120_000);
  expect(requests().filter((request) => request.startsWith('PUT'))).toEqual([
    'PUT /profiles/kid/active',
    'PUT /profiles/owner/active',
  ]);
  jest.useRealTimers();
});

test('while the profile service fails, the last list is used with all later changes, and updated after the outage', async () => {
  jest.useFakeTimers();
  const strictKid = { ...kid, parentalLevel: 0 };
  const responses: FakeResponse[] = [{ body: { profiles: [owner, kid], initialized: true } }];
  const { getProfiles, updateProfile, profiles } = open({ '/profiles': () => responses.shift() ?? { status: 503 } });
  await getProfiles();
  await updateProfile({ parentalLevel: 0 }, 'kid');
  await jest.advanceTimersByTimeAsync(5000);
  store.dispatch(setProfiles([]));
  expect(await getProfiles()).toEqual({ profiles: [owner, strictKid], isFresh: false });

  store.dispatch(setActiveProfile(strictKid));
  const listedLater = [{ ...strictKid, name: 'Kimmy' }];
  responses.push({ body: { profiles: listedLater } });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(profiles()).toMatchObject({ activeProfile: listedLater[0], profileDeletedError: false });

  await getProfiles();
  responses.push({ body: { profiles: [owner] } });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(profiles()).toMatchObject({ activeProfile: listedLater[0], profileDeletedError: true });
  jest.useRealTimers();
});

test('from a slow profile service, a lower age limit applies as soon as it arrives, and no profile counts as deleted', async () => {
  jest.useFakeTimers();
  const slow = delayedResponse();
  const responses = [{ body: { profiles: [owner] } }, slow.response];
  const { getProfiles, profiles, requests } = open({ '/profiles': () => responses.shift() ?? {} });
  await getProfiles();
  store.dispatch(setActiveProfile(kid));
  void refetchProfileList(store);
  await jest.advanceTimersByTimeAsync(5000);
  expect(profiles()).toMatchObject({ activeProfile: { id: 'kid', parentalLevel: 7 }, profileDeletedError: false });

  slow.arrive({ body: { profiles: [owner, { ...kid, parentalLevel: 0 }] } });
  await jest.advanceTimersByTimeAsync(600_000);
  expect(profiles()).toMatchObject({ activeProfile: { id: 'kid', parentalLevel: 0 }, profileDeletedError: false });
  expect(configLoads).toEqual([{ isGuest: false, applyNewConditions: true }]);
  expect(requests()).toEqual(['GET /profiles', 'GET /profiles']);
  jest.useRealTimers();
});

test('a late response doesn’t bring back an age limit that the user has changed in the meantime', async () => {
  const late = delayedResponse();
  const responses = [late.response, { status: 503 }];
  const { getProfiles, updateProfile, profiles } = open({ '/profiles': () => responses.shift() ?? {} });
  store.dispatch(setActiveProfile(kid));
  const loading = getProfiles();
  await updateProfile({ parentalLevel: 6 }, 'kid');
  late.arrive({ body: { profiles: [owner, kid], initialized: true } });
  await loading;
  expect(profiles().profiles?.[1]).toMatchObject({ parentalLevel: 6 });
  expect(profiles().activeProfile).toMatchObject({ id: 'kid', parentalLevel: 6 });
});

describe('a change on another device', () => {
  const swedish = { ...owner, appLanguage: 'sv', parentalLevel: 15 };
  const openAfter = (change: Partial<Profile>, responses?: Parameters<typeof open>[0]) => {
    const opened = open(responses, [{ ...swedish, ...change }, kid]);
    store.dispatch(setActiveProfile(swedish));
    store.dispatch(setLanguage('sv'));
    return opened;
  };
  const languageInUse = () => selectLanguage(store.getState());

  test.each([
    ['when the profiles are loaded again', (_: ReturnType<typeof open>) => refetchProfileList(store)],
    ['when the profile selection opens', ({ getProfiles }: ReturnType<typeof open>) => getProfiles()],
  ])('brings the texts of the new language and the pages for the new age limit %s', async (_, load) => {
    await load(openAfter({ appLanguage: 'fi', parentalLevel: 7 }));
    expect(languageInUse()).toBe('fi');
    expect(configLoads).toEqual([{ isGuest: false, applyNewConditions: true }]);
  });

  test('doesn’t replace a language that is still being saved, even if it is the former one', async () => {
    const saved = delayedResponse();
    const { updateProfile } = openAfter({ appLanguage: 'fi' }, { '/profiles/owner': () => saved.response });
    const saving = updateProfile({ appLanguage: 'sv' }, 'owner', undefined, false);
    await refetchProfileList(store);
    expect(languageInUse()).toBe('sv');
    saved.arrive({});
    await saving;
  });

  test('loads no second configuration while one is loading, which then starts again by itself', async () => {
    openAfter({ parentalLevel: 7 });
    store.dispatch(getConfigRequest());
    await refetchProfileList(store);
    expect(configLoads).toEqual([]);
  });

  test('applies to a profile that the user has chosen before it arrived', async () => {
    const activation = delayedResponse();
    const strictKid = { ...kid, parentalLevel: 0 };
    const { activateProfile, profiles } = open({ '/profiles/kid/active': () => activation.response }, [
      owner,
      strictKid,
    ]);
    const activating = activateProfile(kid, ACTIVATION_TYPE.USER_SELECTION, true);
    await refetchProfileList(store);
    activation.arrive({});
    await activating;
    expect(profiles().activeProfile).toEqual(strictKid);
  });
});

test('the back end gets the latest choice last, even if the previous one is still on its way', async () => {
  const first = delayedResponse();
  const { activateProfile, requests } = open({
    '/profiles/kid/active': () => first.response,
    '/profiles/owner/active': () => ({}),
  });
  const choices = [kid, owner].map((profile) => activateProfile(profile, ACTIVATION_TYPE.USER_SELECTION, true));
  await new Promise((resolve) => setTimeout(resolve));
  expect(requests()).toEqual(['PUT /profiles/kid/active']);
  first.arrive({});
  await Promise.all(choices);
  expect(requests()).toContain('PUT /profiles/owner/active');
});

test('profiles that arrive after a sign-out are not stored', async () => {
  const late = delayedResponse();
  const { getProfiles, profiles } = open({ '/profiles': () => late.response });
  store.dispatch(loginSuccess({ accessToken: 'access', refreshToken: 'refresh', userId: 'anna' }));
  const loading = getProfiles();
  store.dispatch(logoutSuccess());
  late.arrive({ body: { profiles: [owner] } });
  await loading;
  expect(profiles().profiles).toBeUndefined();
});

test('a profile doesn’t become active after a sign-out', async () => {
  const late = delayedResponse();
  const { activateProfile, profiles, sent } = open({ '/profiles/kid/active': () => late.response });
  const activation = activateProfile(kid, ACTIVATION_TYPE.USER_SELECTION);
  store.dispatch(logoutSuccess());
  late.arrive({ body: {} });
  await activation;
  expect(profiles().activeProfile).toBeUndefined();
  expect(sent).toHaveLength(1);
});

test('a created profile is found in the new list, and the form closes', async () => {
  const { addProfile, sent, track } = open();
  await addProfile({ name: 'Kim', kids: true }, 'visit-1');
  expect(sent[0]).toMatchObject({ method: 'POST', body: { name: 'Kim', kids: true, clientRef: 'visit-1' } });
  expect(track).toHaveBeenCalledWith(
    'Profile Created',
    expect.objectContaining({ profile_id: 'kid', profile_type: 'kids', parental_level: 7, closed_captions: false }),
  );
  expect(goBack).toHaveBeenCalledTimes(1);
});

test('a created profile is listed once, even if a list that contains it has arrived first', async () => {
  const created = { body: { profileId: kid.id } };
  const { addProfile, profiles } = open({
    '/profiles': ({ method }) => (method === 'POST' ? created : { status: 503 }),
  });
  await addProfile({ name: 'Kim' }, 'visit-1');
  expect(profiles().profiles?.map(({ id }) => id)).toEqual([owner.id, kid.id]);
});

test('the form stays open if the back end did not create the profile', async () => {
  const { addProfile, progress } = open({ '/profiles': () => ({ body: {} }) });
  await addProfile({ name: 'Kim' }, 'visit-1');
  expect(progress.isEditingProfile).toBe(false);
  expect(goBack).not.toHaveBeenCalled();
});

test.each([
  ['the active profile’s name', 'owner', { name: 'Anne' }, false, 0],
  ['the active profile’s kids flag', 'owner', { kids: false }, false, 1],
  ['the active profile’s limit', 'owner', { parentalLevel: -1 }, false, 1],
  ['the active profile’s limit, to be applied later', 'owner', { parentalLevel: 7 }, true, 0],
  ['another profile’s limit', 'kid', { parentalLevel: 9 }, false, 0],
])('after a change of %s the configuration is loaded as needed', async (_case, id, changes, later, loads) => {
  const { updateProfile, sent } = open();
  const onDone = jest.fn();
  await updateProfile(changes, id, onDone, false, later);
  expect(sent[0]).toMatchObject({ method: 'PUT', path: `/profiles/${id}`, body: changes });
  expect(configLoads).toHaveLength(loads);
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(goBack).not.toHaveBeenCalled();
});

test('a change of the owner’s profile is tracked with its type, and with its old and new values', async () => {
  const { updateProfile, track } = open();
  await updateProfile({ kids: true, appLanguage: 'fi' }, 'owner');
  expect(track).toHaveBeenCalledWith(
    'Profile Updated',
    expect.objectContaining({ profile_type: 'default', active_profile: true, avatar_id: 'fox', app_language: 'fi' }),
  );
});

test('after the active profile is deleted, no profile is active', async () => {
  const { deleteProfile, profiles } = open({}, [kid]);
  await deleteProfile('owner', PROFILE_TYPE.DEFAULT);
  expect(profiles()).toMatchObject({ profiles: [kid], activeProfile: undefined });
});

test('a profile that can’t be deleted stays, and its error is reported separately', async () => {
  const { deleteProfile, profiles, progress } = open({ '/profiles/owner': () => ({ status: 500 }) });
  await deleteProfile('owner', PROFILE_TYPE.DEFAULT);
  expect(progress).toMatchObject({ errorDeleteProfile: expect.anything(), isEditingProfile: false });
  expect(profiles().activeProfile?.id).toBe('owner');
});

test('a change of the profiles is stored even if the list can’t be loaded again', async () => {
  const { addProfile, updateProfile, deleteProfile, profiles, progress } = open({
    '/profiles': ({ method }) => (method === 'POST' ? { body: { profileId: 'new' } } : { status: 500 }),
  });
  const anne = { ...owner, name: 'Anne' };
  await updateProfile({ name: 'Anne', parentalLevel: undefined }, 'owner');
  expect(profiles()).toMatchObject({ profiles: [anne, kid], activeProfile: anne });
  await deleteProfile('kid', PROFILE_TYPE.KIDS);
  await addProfile({ name: 'Ola' }, 'visit-1');
  expect(profiles().profiles).toEqual([anne, { id: 'new', name: 'Ola' }]);
  expect(progress.error).toBeUndefined();
  expect(goBack).toHaveBeenCalledTimes(3);
});

test('if the user leaves a form while it is saved, the new screen stays open', async () => {
  let name = 'FORM';
  const isReady = jest.spyOn(navigation.navigationRef, 'isReady').mockReturnValue(true);
  const route = jest.spyOn(navigation.navigationRef, 'getCurrentRoute').mockImplementation(() => ({ key: name, name }));
  const respondAfterLeaving = () => {
    name = 'ELSEWHERE';
    return { body: { profileId: 'kid' } };
  };
  const { addProfile, updateProfile, deleteProfile } = open({
    '/profiles': ({ method }) =>
      method === 'POST' ? respondAfterLeaving() : { body: { profiles: [owner, kid], initialized: true } },
    '/profiles/kid': respondAfterLeaving,
  });
  for (const save of [
    () => addProfile({ name: 'Kim' }, 'visit-1'),
    () => updateProfile({ name: 'Kim' }, 'kid'),
    () => deleteProfile('kid', PROFILE_TYPE.KIDS),
  ]) {
    name = 'FORM';
    await save();
  }
  route.mockRestore();
  isReady.mockRestore();
  expect(goBack).not.toHaveBeenCalled();
});

test('a list with the same contents leaves the records in the store unchanged', async () => {
  const { getProfiles, profiles } = open({}, [{ ...owner, parentalLevel: 18 }, kid]);
  await getProfiles();
  const { activeProfile, profiles: listed } = profiles();
  await getProfiles();
  expect(profiles().activeProfile).toBe(activeProfile);
  expect(profiles().profiles).toBe(listed);
});

test('at the first use only missing settings are filled in, and the screen stays open', async () => {
  const { updateAndInitializeFirstTimeUseProfileSettings, sent, requests, progress } = open({
    '/profiles/initialized': () => ({}),
  });
  const settings = { audioLanguage: 'sv', subtitleLanguage: '', closedCaptioning: null, audioDescription: true };
  await updateAndInitializeFirstTimeUseProfileSettings({ ...owner, ...settings });
  expect(sent[0]?.body).toEqual({ name: 'Anna', appLanguage: 'en', subtitleLanguage: 'en', closedCaptioning: false });
  expect(requests()).toEqual(['PUT /profiles/owner', 'GET /profiles', 'PUT /profiles/initialized']);
  expect(progress).toEqual({});
  expect(goBack).not.toHaveBeenCalled();
});

test.each([
  ['can’t be saved, so that the next start tries again', 503, 0],
  ['are refused, and would be refused at every start', 400, 1],
])('the screen shows no error if the first settings %s', async (_, status, initializations) => {
  const { updateAndInitializeFirstTimeUseProfileSettings, requests, progress } = open({
    '/profiles/owner': () => ({ status }),
    '/profiles/initialized': () => ({ status: 503 }),
  });
  await updateAndInitializeFirstTimeUseProfileSettings(owner);
  expect(progress.error).toBeUndefined();
  expect(requests().filter((request) => request === 'PUT /profiles/initialized')).toHaveLength(initializations);
});

test.each([
  [200, true],
  [403, false],
  [503, undefined],
  [429, undefined],
  [408, undefined],
])('if the back end responds with %i, the PIN is right: %s', async (status, isRight) => {
  const { verifyPin, sent } = open({ '/pin': () => ({ status }) });
  expect(await verifyPin('1234')).toBe(isRight);
  expect(sent[0]?.body).toEqual({ pin1: '1234' });
});
