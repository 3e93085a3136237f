import { showAlert } from 'src/platform/alert';
import { openUrl } from 'src/platform/linking';
import { overrideOs } from 'src/platform/os';
import { showToast } from 'src/platform/toast';
import { handleAppOpen } from './handleAppOpen';
import { openDeeplink } from './openDeeplink';
import { openExternalUrl } from './openExternalUrl';

jest.mock('src/platform/alert');
jest.mock('src/platform/linking');
jest.mock('src/platform/toast');
const opened = jest.mocked(openUrl);
const asked = jest.mocked(showAlert);

const openableAre = (...prefixes: string[]) =>
  opened.mockImplementation(async (url) => {
    if (!prefixes.some((prefix) => url.startsWith(prefix))) throw new Error('Nothing opens this');
  });

beforeEach(() => {
  opened.mockReset();
  asked.mockReset();
});
afterEach(() => overrideOs(undefined));

test('an address that the device can open never leads to a store', async () => {
  openableAre('other://');
  await openDeeplink('other://open', 'com.other.app', '');
  expect(opened).toHaveBeenCalledTimes(1);
});

test('Android opens the app’s page in the store, but only for a valid package name', async () => {
  openableAre('https://');
  await openDeeplink('other://open', 'com.other.app', '');
  expect(opened).toHaveBeenLastCalledWith('https://play.google.com/store/apps/details?id=com.other.app');
  opened.mockClear();
  await openDeeplink('other://open', 'com.other&url=x', '');
  expect(opened).toHaveBeenCalledTimes(1);
});

test('iOS asks before it opens the store', async () => {
  overrideOs('ios');
  openableAre('https://');
  await openDeeplink('other://open', '', 'https://store.example/other');
  const [, message, buttons] = asked.mock.lastCall ?? [];
  expect(message).not.toBe('');
  expect(opened).toHaveBeenCalledTimes(1);
  buttons?.at(-1)?.onPress?.();
  expect(opened).toHaveBeenLastCalledWith('https://store.example/other');
});

test('if nothing can open an address, the user gets a message', async () => {
  const said = jest.mocked(showToast);
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  openableAre('https://');
  await openExternalUrl('https://tavorin.example/help');
  expect(said).not.toHaveBeenCalled();
  await openExternalUrl('other://open');
  expect(said.mock.calls).toEqual([['Something went wrong']]);
});

test.each([
  ['ios', ''],
  ['ios', 'com.other.app'],
  ['android', ''],
  ['android', 'com.other.app'],
] as const)(
  'on %s, with the store reference "%s", the user gets a message if neither the app nor its store opens',
  async (os, reference) => {
    overrideOs(os);
    openableAre();
    await openDeeplink('other://open', reference, reference);
    expect(asked.mock.calls.map(([title]) => title)).toEqual(['The app store could not be opened']);
  },
);

test.each([
  ['android', 'com.other.app', ['com.other.app', 'https://play.google.com/store/apps/details?id=com.other.app']],
  ['ios', 'other://open#https://store.example/other', ['other://open']],
] as const)('a linked app that is missing on %s leads to its store', async (os, app, addresses) => {
  overrideOs(os);
  openableAre('https://');
  await handleAppOpen(app);
  expect(opened.mock.calls.map(([address]) => address)).toEqual(addresses);
  expect(asked.mock.calls.length > 0).toBe(os === 'ios');
});
