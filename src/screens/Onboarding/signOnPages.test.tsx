import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import * as platformBack from 'src/platform/hardwareBack';
import type { WebPageViewProps } from 'src/platform/webView';
import { LOAD_API_CONFIG } from 'src/store/config/actions';
import { SET_SSO_AUTH_DATA } from 'src/store/user/actions';
import { SSOLoginPage } from './SSOLoginPage';
import { SSORegisterPage } from './SSORegisterPage';

let mockPage: WebPageViewProps;
jest.mock('src/platform/webView', () => ({
  WebPageView: (props: WebPageViewProps) => {
    mockPage = props;
    return null;
  },
}));

const countries = [
  { code: 'no', label: 'COUNTRY_NORWAY', languageCode: 'no' },
  { code: 'dk', label: 'COUNTRY_DENMARK', languageCode: 'da' },
];

function open(Page: typeof SSOLoginPage) {
  const navigation = { replace: jest.fn(), reset: jest.fn() };
  const shown = showComponent(<Page navigation={navigation} />, { appSettings: { countries } });
  return { ...shown, left: navigation.replace.mock.calls };
}
const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)));
const visit = (...urls: string[]) =>
  act(async () => {
    for (const url of urls) mockPage.onNavigationChange?.(url, false);
  });
const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a code that arrives twice is stored once, and the bootstrap logs in with it', async () => {
  const { left, dispatchedTypes, state } = open(SSOLoginPage);
  const { state: ownState, client_id } = Object.fromEntries(new URL(mockPage.url).searchParams);
  const response = `https://sso/done?code=abc&state=${ownState}`;
  await visit(mockPage.url, `${response}x`, response, response);
  expect(state().user.ssoData).toMatchObject({ code: 'abc', client_id });
  const counted = dispatchedTypes().filter((type) => type === SET_SSO_AUTH_DATA || type === LOAD_API_CONFIG);
  expect(counted).toEqual([SET_SSO_AUTH_DATA, LOAD_API_CONFIG]);
  expect(left).toEqual([['PERSONALIZE_SCREEN', { shouldRedirect: true }]]);
});

test('continuing as a guest stores no data of the sign-on', async () => {
  const { left, state } = open(SSOLoginPage);
  await visit('https://sso/continue-as-guest', 'https://sso/continue-as-guest?again');
  expect(state().user.ssoData).toBeNull();
  expect(left).toEqual([['PERSONALIZE_SCREEN', { isGuest: true }]]);
});

test('a page that loads for too long has failed, even if it is complete later', async () => {
  const { left } = open(SSOLoginPage);
  await act(async () => mockPage.onLoadStart?.());
  await wait(9000);
  await act(async () => mockPage.onLoadStart?.());
  await wait(9999);
  expect(screen.queryByText(/AA01/)).toBeNull();
  await wait(1);
  await act(async () => {
    mockPage.onLoad?.();
    mockPage.onLoadEnd?.();
  });
  await wait(500);
  screen.getByText('Error Code: AA01');
  await press('OK');
  expect(left).toEqual([['WELCOME_SCREEN']]);
});

test('a loaded page is shown after half a second', async () => {
  open(SSOLoginPage);
  const opacity = () => (mockPage.style as { opacity: number }).opacity;
  await act(async () => {
    mockPage.onLoadStart?.();
    mockPage.onLoad?.();
    mockPage.onLoadEnd?.();
  });
  await wait(499);
  expect(opacity()).toBe(0);
  await wait(1);
  expect(opacity()).toBe(1);
  await wait(60_000);
  expect(screen.queryByText(/AA01/)).toBeNull();
});

test.each([
  ['cannot be reached', () => mockPage.onError?.(-1009), 'AA01 (N/A- -1009)', /restarting your internet router/],
  [
    'responds with an error',
    () => mockPage.onHttpError?.(403, 'https://sso'),
    'AA01 (N/A- 403)',
    /^Please try to log in again/,
  ],
])('the error of a page that %s contains the reason and fitting advice', async (_what, fail, code, advice) => {
  open(SSOLoginPage);
  await act(async () => fail());
  // Android then reports the same failure a second time, with a general code.
  await act(async () => mockPage.onError?.(-1));
  screen.getByText('AA01 Login error');
  screen.getByText(advice);
  screen.getByText(`Error Code: ${code}`);
});

test('a wrong password leaves a visible page open, and only an error of the server ends the sign-on', async () => {
  open(SSOLoginPage);
  await act(async () => {
    mockPage.onLoad?.();
    mockPage.onLoadEnd?.();
  });
  await wait(500);
  await act(async () => mockPage.onHttpError?.(422, 'https://sso'));
  expect(screen.queryByText(/AA01/)).toBeNull();
  await act(async () => mockPage.onHttpError?.(503, 'https://sso'));
  screen.getByText('Error Code: AA01 (N/A- 503)');
});

test('the back key returns to the welcome screen', () => {
  const onHardwareBack = jest.spyOn(platformBack, 'onHardwareBack');
  const { left } = open(SSOLoginPage);
  expect(onHardwareBack.mock.calls[0]?.[0]()).toBe(true);
  expect(left).toEqual([['WELCOME_SCREEN']]);
});

test('the registration of the chosen country ends at the welcome screen', async () => {
  const { left } = open(SSORegisterPage);
  await press('Denmark');
  expect(mockPage.url).toMatch(/-mob-vqdk$/);
  await visit('https://sso/register/step-2', 'https://sso/login-username?x', 'https://sso/login-username?x');
  expect(left).toEqual([['WELCOME_SCREEN']]);
});
