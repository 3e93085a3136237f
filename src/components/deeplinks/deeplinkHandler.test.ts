import type { AppConfiguration } from 'src/config/types';
import * as leaving from 'src/services/navigation/leaveScreen';
import * as navigation from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { getConfigSuccess } from 'src/store/config/actions';
import type { StoreAction } from 'src/store/core/types';
import { SHOW_PLAYER, type showPlayer } from 'src/store/player/actions';
import { setActiveProfile } from 'src/store/profiles/actions';
import { getChannelsStripeSuccess } from 'src/store/stripe/actions';
import { startStore } from 'src/store/testing/startStore';
import { loginAsGuestSuccess, logoutRequest, logoutSuccess, setEntitlementTag } from 'src/store/user/actions';
import { createDeeplinkHandler } from './deeplinkHandler';

const URL = 'tavorin://play/live/c1';
let open: SCREEN[] = [];
jest.spyOn(navigation, 'isScreenOpen').mockImplementation((name) => open.includes(name as SCREEN));
jest.spyOn(navigation, 'isPlayerScreen').mockImplementation(() => open.at(-1) === SCREEN.PLAYER);
const setScreenParams = jest.spyOn(navigation, 'setScreenParams').mockImplementation(() => {});

beforeEach(() => {
  open = [SCREEN.ROOT];
});
afterEach(() => jest.useRealTimers());

/** Creates a handler whose requests for details and channels take `afterMs` milliseconds. */
function startHandler(afterMs = 0, actions: StoreAction[] = []) {
  const { store, dispatch } = startStore({}, {});
  dispatch(setActiveProfile({ id: '1', name: 'Eva' }), ...actions);
  const dispatched = jest.spyOn(store, 'dispatch');
  const respond = async <Found>(found: Found) => {
    if (afterMs) await new Promise((resolve) => setTimeout(resolve, afterMs));
    return found;
  };
  const { handleDeeplink } = createDeeplinkHandler({
    navigation: { reset() {} },
    tabPage: 'films',
    isWelcomeMode: false,
    getDetails: (item) => {
      // An empty response leaves only the linked item itself.
      const details = item.id === 'empty' ? item : { id: item.id };
      return respond(item.id === 'unknown' ? undefined : details);
    },
    getChannels: () => respond([{ channel_id: 'c1', now: { id: 'news' } }]),
  });
  /** Returns the ids of the items with which the player was opened. */
  const played = () =>
    dispatched.mock.calls.flatMap(([action]) =>
      action.type === SHOW_PLAYER ? [(action as ReturnType<typeof showPlayer>).payload.config.videoItem?.id] : [],
    );
  return { handleDeeplink, played };
}

test.each([
  ['nothing has changed', [SCREEN.ROOT], ['news'], []],
  [
    'the profile selection has opened',
    [SCREEN.ROOT, SCREEN.PROFILE_SELECT],
    [],
    [[SCREEN.PROFILE_SELECT, { deeplink: URL }]],
  ],
  ['something else is playing', [SCREEN.ROOT, SCREEN.PLAYER], [], []],
  ['the session has ended', [SCREEN.WELCOME_SCREEN], [], []],
])('the outcome for a channel that is about to play when %s', async (_what, laterOpen, plays, waiting) => {
  jest.useFakeTimers();
  setScreenParams.mockClear();
  const { handleDeeplink, played } = startHandler();
  handleDeeplink(URL);
  await jest.advanceTimersByTimeAsync(900);
  open = laterOpen;
  await jest.advanceTimersByTimeAsync(200);
  expect(played()).toEqual(plays);
  expect(setScreenParams.mock.calls).toEqual(waiting);
});

test('a channel plays at once, even if the current programmes can’t be loaded', async () => {
  jest.useFakeTimers();
  const { handleDeeplink, played } = startHandler(60_000, [getChannelsStripeSuccess({ items: [{ id: 'c1' }] })]);
  handleDeeplink(`${URL}/EPG`);
  await jest.advanceTimersByTimeAsync(0);
  expect(played()).toEqual(['c1']);
});

test('of several links whose details are loading, only the last one plays', async () => {
  jest.useFakeTimers();
  const { handleDeeplink, played } = startHandler(1000);
  for (const id of ['1', '2', '3', '3']) {
    handleDeeplink(`tavorin://play/vod/asset/${id}`);
    await jest.advanceTimersByTimeAsync(300);
  }
  await jest.advanceTimersByTimeAsync(2000);
  expect(played()).toEqual(['3']);
});

test('the player opens for a past programme of the guide, and closes if its details can’t be loaded', async () => {
  jest.useFakeTimers();
  const leave = jest.spyOn(leaving, 'leaveScreen').mockReturnValue(true);
  const { handleDeeplink, played } = startHandler(1000);
  handleDeeplink('tavorin://play/epg-cu/asset/1/EPG');
  expect(played()).toEqual([undefined]);
  await jest.advanceTimersByTimeAsync(2000);
  expect(played()).toEqual([undefined, '1']);
  expect(leave).not.toHaveBeenCalled();
  handleDeeplink('tavorin://play/epg-cu/asset/unknown/EPG');
  await jest.advanceTimersByTimeAsync(2000);
  expect(leave).toHaveBeenCalledTimes(1);
});

test.each(['unknown', 'empty'])('if the item of a play link is %s, its page opens, which says so', async (id) => {
  jest.useFakeTimers();
  const opened = jest.spyOn(navigation, 'navigateToScreen').mockImplementation(() => {});
  const { handleDeeplink, played } = startHandler(1000);
  handleDeeplink(`tavorin://play/vod/asset/${id}`);
  await jest.advanceTimersByTimeAsync(2000);
  expect(played()).toEqual([]);
  const page = { screen: SCREEN.DETAILS, params: { item: { id }, isDeeplink: true } };
  expect(opened.mock.calls).toMatchObject([[SCREEN.ROOT, { params: page }]]);
  opened.mockRestore();
});

test('a link opens a page only for a guest or a user, whatever an earlier session has left in the store', () => {
  open = [SCREEN.WELCOME_SCREEN];
  const opened = jest.spyOn(navigation, 'navigateToScreen').mockImplementation(() => {});
  const follow = (...actions: StoreAction[]) =>
    startHandler(0, actions).handleDeeplink('tavorin://detail/vod/asset/1', true, true);
  follow(logoutSuccess(), setEntitlementTag('guest'));
  follow(logoutRequest());
  expect(opened).not.toHaveBeenCalled();
  follow(logoutSuccess(), loginAsGuestSuccess(true));
  expect(opened).toHaveBeenCalledTimes(1);
});

test('a link finds its tab by the page, even if an earlier tab has the same title', () => {
  const opened = jest.spyOn(navigation, 'navigateToScreen').mockImplementation(() => {});
  const cleared = jest.spyOn(navigation, 'closePagesOfTab');
  const configs = ['home', 'films'].map((id) => ({ id, title: 'Page' }));
  const content_config = { main_menu: configs.map(({ id }) => ({ id, title: 'Tab' })), configs };
  const configured = getConfigSuccess({ content_config } as unknown as AppConfiguration);
  const { handleDeeplink } = startHandler(0, [configured]);
  for (const link of ['tavorin://menu/1', 'tavorin://detail/vod/asset/1']) {
    handleDeeplink(link);
    expect(opened).toHaveBeenLastCalledWith(SCREEN.ROOT, expect.objectContaining({ screen: 'films' }));
  }
  // Only the link to the tab itself closes the pages that are open in it.
  expect(cleared.mock.calls).toEqual([['films']]);
});

test.each([
  ['is still on the same screen', SCREEN.DETAILS, 1],
  ['has opened another screen', SCREEN.SETTINGS, 0],
])('the outcome for a channel that is found late when the user %s', async (_what, laterScreen, plays) => {
  jest.useFakeTimers();
  let name: SCREEN = SCREEN.DETAILS;
  jest.spyOn(navigation.navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigation.navigationRef, 'getCurrentRoute').mockImplementation(() => ({ key: name, name }));
  const { handleDeeplink, played } = startHandler(5000);
  handleDeeplink(URL);
  name = laterScreen;
  await jest.advanceTimersByTimeAsync(6100);
  expect(played()).toHaveLength(plays);
});
