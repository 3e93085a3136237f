import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { showComponent } from 'src/components/testing/showComponent';
import { overrideOs } from 'src/platform/os';
import { nativeDevice } from 'src/platform/testing/nativeDevice';
import { SignOnWebPage } from './SignOnWebPage';

const url = 'https://sso/login';

type NativeEvent = [name: 'loadStart' | 'loadProgress' | 'loadEnd', loading: boolean, progress?: number];
const firstPage: NativeEvent[] = [
  ['loadStart', true],
  ['loadEnd', false],
];

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  overrideOs(undefined);
  jest.useRealTimers();
});

test.each<['android' | 'ios', string, boolean, NativeEvent[]]>([
  ['android', 'a step that the page’s script adds to the history', false, [...firstPage, ['loadStart', false]]],
  [
    'android',
    'such a step that is reported as loading for a moment',
    false,
    [...firstPage, ['loadStart', true], ['loadProgress', false, 1]],
  ],
  ['android', 'a second page that stalls', true, [...firstPage, ['loadStart', true], ['loadProgress', true, 0.8]]],
  ['ios', 'a second page that stalls', true, [...firstPage, ['loadStart', false]]],
  ['android', 'a server that stays silent', true, []],
  [
    'android',
    'a first page of which a part never loads',
    true,
    [
      ['loadStart', true],
      ['loadProgress', true, 1],
    ],
  ],
])('on %s, %s ends the sign-on: %s', async (os, _what, hasFailed, events) => {
  overrideOs(os);
  showComponent(<SignOnWebPage url={url} onUrlChange={() => {}} onLeave={() => {}} />);
  const webView = screen.UNSAFE_getByType('WebView' as never);
  for (const [name, loading, progress] of events) {
    fireEvent(webView, name, { nativeEvent: { url, loading, progress } });
  }
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(screen.queryByText('Error Code: AA01') !== null).toBe(hasFailed);
});

test.each<[string, (webView: ReactTestInstance) => void]>([
  ['a redirect', ({ props }) => props.onShouldStartLoadWithRequest({ url: 'mybank://sign' })],
  ['iOS itself', () => nativeDevice.emitAppState('background')],
])('the sign-on continues after %s has opened the app of a bank', async (_what, openBank) => {
  overrideOs('ios');
  showComponent(<SignOnWebPage url={url} onUrlChange={() => {}} onLeave={() => {}} />);
  const webView = screen.UNSAFE_getByType('WebView' as never);
  for (const name of ['loadStart', 'load', 'loadEnd']) fireEvent(webView, name, { nativeEvent: { url } });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  fireEvent(webView, 'loadStart', { nativeEvent: { url: 'https://sso/start' } });
  act(() => openBank(webView));
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  act(() => nativeDevice.emitAppState('active'));
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(screen.queryByText('Error Code: AA01')).toBeNull();
});
