import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { overrideOs } from 'src/platform/os';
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
