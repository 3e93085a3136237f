import * as navigation from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import type { StoreAction } from 'src/store/core/types';
import { SHOW_PLAYER } from 'src/store/player/actions';
import { setActiveProfile } from 'src/store/profiles/actions';
import { startStore } from 'src/store/testing/startStore';
import { loginAsGuestSuccess, logoutRequest, logoutSuccess, setEntitlementTag } from 'src/store/user/actions';
import { createDeeplinkHandler } from './deeplinkHandler';

const URL = 'tavorin://play/live/c1/EPG';
let open: SCREEN[] = [];
jest.spyOn(navigation, 'isScreenOpen').mockImplementation((name) => open.includes(name as SCREEN));
jest.spyOn(navigation, 'isPlayerScreen').mockImplementation(() => open.at(-1) === SCREEN.PLAYER);
const handed = jest.spyOn(navigation, 'handToScreen').mockImplementation(() => {});

afterEach(() => jest.useRealTimers());

/** Creates a handler that learns after `afterMs` milliseconds what all channels show. */
function startHandler(afterMs = 0, actions: StoreAction[] = []) {
  const { store, dispatch } = startStore({}, {});
  dispatch(setActiveProfile({ id: '1', name: 'Eva' }), ...actions);
  const dispatched = jest.spyOn(store, 'dispatch');
  const { handleDeeplink } = createDeeplinkHandler({
    navigation: { reset() {} },
    tab: 'HOME',
    isWelcomeMode: false,
    getDetails: async () => undefined,
    getChannels: async () => {
      if (afterMs) await new Promise((resolve) => setTimeout(resolve, afterMs));
      return [{ channel_id: 'c1', now: { id: 'news' } }];
    },
  });
  return { handleDeeplink, dispatched };
}

test.each([
  ['nothing has changed', [SCREEN.ROOT], 1, []],
  [
    'the profile selection has opened',
    [SCREEN.ROOT, SCREEN.PROFILE_SELECT],
    0,
    [[SCREEN.PROFILE_SELECT, { deeplink: URL }]],
  ],
  ['something else is playing', [SCREEN.ROOT, SCREEN.PLAYER], 0, []],
  ['the session has ended', [SCREEN.WELCOME_SCREEN], 0, []],
])('the outcome for a channel that is about to play when %s', async (_what, laterOpen, plays, waiting) => {
  jest.useFakeTimers();
  handed.mockClear();
  open = [SCREEN.ROOT];
  const { handleDeeplink, dispatched } = startHandler();
  handleDeeplink(URL);
  await jest.advanceTimersByTimeAsync(900);
  open = laterOpen;
  await jest.advanceTimersByTimeAsync(200);
  expect(dispatched.mock.calls.filter(([{ type }]) => type === SHOW_PLAYER)).toHaveLength(plays);
  expect(handed.mock.calls).toEqual(waiting);
});

test('a link opens a page only for a guest or a user, whatever an earlier session has left in the store', () => {
  open = [SCREEN.WELCOME_SCREEN];
  const opened = jest.spyOn(navigation, 'navigateToScreen').mockImplementation(() => {});
  const follow = (...actions: StoreAction[]) =>
    startHandler(0, actions).handleDeeplink('tavorin://detail/vod/asset/1', true, true);
  follow(logoutSuccess(), setEntitlementTag('guest'));
  follow(logoutRequest());
  expect(opened).not.toHaveBeenCalled();
  follow(logoutSuccess(), loginAsGuestSuccess(true, 'guest'));
  expect(opened).toHaveBeenCalledTimes(1);
});

test.each([
  ['is still on the same screen', SCREEN.DETAILS, 1],
  ['has opened another screen', SCREEN.SETTINGS, 0],
])('the outcome for a channel that is found late when the user %s', async (_what, laterScreen, plays) => {
  jest.useFakeTimers();
  open = [SCREEN.ROOT];
  let name: SCREEN = SCREEN.DETAILS;
  jest.spyOn(navigation.navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigation.navigationRef, 'getCurrentRoute').mockImplementation(() => ({ key: name, name }));
  const { handleDeeplink, dispatched } = startHandler(5000);
  handleDeeplink(URL);
  name = laterScreen;
  await jest.advanceTimersByTimeAsync(6100);
  expect(dispatched.mock.calls.filter(([{ type }]) => type === SHOW_PLAYER)).toHaveLength(plays);
});
