/*
 * Tests the activation of a profile in a started store with fake responses, from the dispatched
 * action to the stored preferences, the requests sent and the callbacks. Only the configuration
 * flow is replaced. Fake timers control the order of events: a test dispatches, lets pending work
 * run with `settle`, and may hold back the bookmarks to act while the activation is waiting for
 * them. The last test covers the remember-me fields of the same slice.
 */
import { i18n } from 'src/services/locale/translationSetup';
import type { Profile } from 'src/services/profiles/profileTypes';
import { setBookmarks } from '../bookmarks/actions';
import type { StoreAction } from '../core/types';
import { delayedResponse, type FakeResponse, startStore } from '../testing/startStore';
import { logoutRequest, logoutSuccess, setAudioLanguage, setSubtitlesLanguage } from '../user/actions';
import * as actions from './actions';

const configLoads: unknown[] = [];
// Jest moves this call above the imports. That works because `configLoads` is touched only when
// the flow runs, long after the array exists. The replacement records its payload and loads
// nothing.
jest.mock('../config/flows/onGetConfig', () => ({
  onGetConfig: function* onGetConfig({ payload }: StoreAction) {
    configLoads.push(payload);
    yield;
  },
}));

const aProfile = (fields: Partial<Profile> = {}): Profile => ({ id: 'kid', name: 'Kid', ...fields });
const routes = { Vod: { bookmark: '/bookmark' }, Monitoring: { user_monitoring: '/monitoring' } };
/**
 * Advancing by 0 ms runs the promises and timers that are already due, but not the five-second
 * limit for the bookmarks.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

const start = (
  bookmarks: () => FakeResponse | Promise<FakeResponse> = () => ({ body: { items: [{ assetId: 'film' }] } }),
) => startStore(routes, { '/bookmark': bookmarks, '/monitoring': () => ({ body: { systems: [] } }) });

beforeEach(() => {
  jest.useFakeTimers();
  // Emptied in place, because the replaced flow keeps pushing to this same array.
  configLoads.length = 0;
});
afterEach(() => jest.useRealTimers());

test('an activated profile brings its bookmarks, its configuration and its preferences', async () => {
  const { dispatch, state, requestsTo } = start();
  const onSuccess = jest.fn();
  const profile = aProfile({ audioLanguage: 'sv', subtitleLanguage: '', appLanguage: 'fi', closedCaptioning: true });
  dispatch(actions.handleActivateProfile(profile, { onSuccess, applyNewConditions: false }));
  await settle();
  expect(requestsTo('/bookmark')).toMatchObject([{ query: { profileId: 'kid' }, authorization: 'Bearer access' }]);
  expect(requestsTo('/monitoring')).toMatchObject([{ query: { profileId: 'kid' } }]);
  // `isGuest` is set by the flow itself, whereas `applyNewConditions` is passed through from the
  // options, where it would be true by default.
  expect(configLoads).toEqual([{ isGuest: false, applyNewConditions: false }]);
  expect(state().bookmarks.bookmarks).toEqual({ film: { assetId: 'film' } });
  expect(state().user).toMatchObject({
    audioLanguage: 'sv',
    subtitlesLanguage: 'off',
    language: 'fi',
    selectedHOH: true,
    selectedAudioDescription: false,
  });
  expect(i18n.language).toBe('fi');
  expect(onSuccess).toHaveBeenCalledTimes(1);
});

test('a profile without preferences gets the best language and no subtitles', async () => {
  const { dispatch, state } = start();
  // An undefined subtitle language must end as "off" just like the empty text in the test above,
  // and a null audio description as false.
  dispatch(actions.handleActivateProfile(aProfile({ subtitleLanguage: undefined, audioDescription: null })));
  await settle();
  expect(state().user).toMatchObject({ audioLanguage: 'en', subtitlesLanguage: 'off', language: 'en' });
});

test('languages that were chosen for a profile come back with it, until the profile itself gets another one', async () => {
  const { dispatch, state } = start();
  // Both profiles start with "no" for audio and subtitles, so any other result below must come
  // from a choice.
  const [anna, olav] = ['anna', 'olav'].map((id) => aProfile({ id, audioLanguage: 'no', subtitleLanguage: 'no' }));
  const languagesOf = async (profile: Profile) => {
    dispatch(actions.handleActivateProfile(profile));
    await settle();
    const { audioLanguage, subtitlesLanguage } = state().user;
    return [audioLanguage, subtitlesLanguage];
  };
  dispatch(setAudioLanguage('en', anna));
  dispatch(setSubtitlesLanguage('off', anna));
  dispatch(setSubtitlesLanguage('sv', olav));
  // Both of Anna's choices win over her profile's "no". Olav has chosen only subtitles, so his
  // audio language is still the profile's.
  expect(await languagesOf(anna!)).toEqual(['en', 'off']);
  expect(await languagesOf(olav!)).toEqual(['no', 'sv']);
  // Only the subtitle language of the profile has changed. The choice "off" was made for "no" and
  // lapses, so "fi" applies and is stored as the new choice. The audio choice "en" still fits.
  expect(await languagesOf({ ...anna!, subtitleLanguage: 'fi' })).toEqual(['en', 'fi']);
  // The profile has got its former language again, which is not what was chosen months ago.
  expect(await languagesOf(anna!)).toEqual(['en', 'no']);
});

test('if its bookmarks fail to load, a profile gets its pages and languages, and no other’s bookmarks', async () => {
  const { dispatch, state } = start(() => ({ status: 500 }));
  // Stands for the bookmarks of the profile used before, which must not remain when the request
  // fails.
  dispatch(setBookmarks({ bookmarks: [{ assetId: 'thriller' }] }));
  const [onSuccess, onError] = [jest.fn(), jest.fn()];
  dispatch(actions.handleActivateProfile(aProfile({ audioLanguage: 'sv' }), { onSuccess, onError }));
  await settle();
  // Failed bookmarks don't count as a failed activation, because `loadBookmarks` doesn't reject.
  // The flow goes on to `onSuccess`.
  expect(onError).not.toHaveBeenCalled();
  expect(onSuccess).toHaveBeenCalledTimes(1);
  // The bookmarks must be unknown. An empty list would mean that the profile has none.
  expect(state().bookmarks.bookmarks).toBeUndefined();
  expect(state().profiles.activeProfile?.id).toBe('kid');
  expect(configLoads).toHaveLength(1);
  expect(state().user.audioLanguage).toBe('sv');
});

test('a second activation replaces one that is still waiting', async () => {
  const slow = delayedResponse();
  // The first bookmark request is left waiting, and the second is answered at once with an empty
  // list.
  const responses: (FakeResponse | Promise<FakeResponse>)[] = [slow.response, { body: { items: [] } }];
  const { dispatch, state } = start(() => responses.shift() ?? {});
  const [first, second] = [jest.fn(), jest.fn()];
  dispatch(actions.handleActivateProfile(aProfile(), { onSuccess: first }));
  dispatch(actions.handleActivateProfile(aProfile({ id: 'mum' }), { onSuccess: second }));
  await settle();
  // This late answer belongs to the first profile. It must neither reach the second one's
  // bookmarks nor call the first `onSuccess`.
  slow.arrive({ body: { items: [{ assetId: 'cartoon' }] } });
  await settle();
  expect(state().profiles.activeProfile?.id).toBe('mum');
  expect(state().bookmarks.bookmarks).toEqual({});
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
});

test('a sign-out ends an activation, which would otherwise open the tabs for nobody', async () => {
  const slow = delayedResponse();
  const { dispatch, state, sent } = start(() => slow.response);
  const onSuccess = jest.fn();
  dispatch(actions.handleActivateProfile(aProfile({ appLanguage: 'fi' }), { onSuccess }));
  await settle();
  dispatch(logoutSuccess());
  // The state is replaced on a change, not modified, so this reference remains a snapshot to
  // compare with.
  const before = [state(), sent.length];
  slow.arrive({ body: { items: [] } });
  // Ten seconds exceed the limit for the bookmarks, so neither the late answer nor the timeout may
  // wake the activation.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(onSuccess).not.toHaveBeenCalled();
  expect([state(), sent.length]).toEqual(before);
});

test('an activation that ends during a sign-out opens no screen above the welcome screen', async () => {
  const slow = delayedResponse();
  const { dispatch } = start(() => slow.response);
  const onSuccess = jest.fn();
  dispatch(actions.handleActivateProfile(aProfile(), { onSuccess }));
  await settle();
  // The logout is only requested here, not completed as in the test above. The flow gets its
  // bookmarks while the request is pending and returns before it opens the tabs. `onSuccess` comes
  // after that same return, so its absence shows that the tabs were skipped, too.
  dispatch(logoutRequest());
  slow.arrive({ body: { items: [] } });
  await settle();
  expect(onSuccess).not.toHaveBeenCalled();
});

test('turning remember-me off forgets the profile, turning it on keeps it, and a logout resets all', () => {
  const { dispatch, state } = start();
  const initial = state().profiles;
  dispatch(actions.setRememberProfileId('kid'), actions.toggleRememberMe(true));
  expect(state().profiles).toMatchObject({ isRememberMeActive: true, rememberProfileId: 'kid' });
  dispatch(actions.toggleRememberMe(false));
  expect(state().profiles.rememberProfileId).toBeUndefined();
  // Changes several fields, including the dialog's, so that the comparison with the initial slice
  // shows a full reset.
  dispatch(actions.toggleRememberMe(true), actions.setRememberProfileId('kid'), actions.showExitKidsModal());
  dispatch(logoutSuccess());
  expect(state().profiles).toEqual(initial);
});
