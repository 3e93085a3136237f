import { act } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { overrideOs } from 'src/platform/os';
import { AppleTVProviderSSO } from 'src/platform/tvProvider';
import type { VideoViewProps } from 'src/platform/video';
import { getConfigFailure, getConfigRequest, getConfigSuccess } from 'src/store/config/actions';
import { setUserSelectedEnv } from 'src/store/user/actions';
import { SplashAnimationScreen } from './SplashAnimationScreen';

let mockVideo: VideoViewProps;
jest.mock('src/platform/video', () => ({
  VideoView: (props: VideoViewProps) => {
    mockVideo = props;
    return null;
  },
}));

const configLoaded = getConfigSuccess({ languages: [], layout_config: {}, content_config: {} } as never);
const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)));

function start() {
  const navigation = { replace: jest.fn(), reset: jest.fn() };
  const { dispatch } = showComponent(<SplashAnimationScreen navigation={navigation} />);
  const target = () => navigation.reset.mock.calls.at(-1)?.[0].routes[0];
  return { dispatch, target, resets: navigation.reset.mock.calls };
}
const playVideo = () =>
  act(async () => {
    mockVideo.onLoad?.({} as never);
    mockVideo.onEnd?.();
  });

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  overrideOs(undefined);
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('the welcome screen opens when the video has ended and the configuration has loaded', async () => {
  const { dispatch, target } = start();
  await playVideo();
  await wait(5000);
  await dispatch(getConfigFailure(new Error()));
  await wait(1000);
  expect(target()).toBeUndefined();
  await dispatch(getConfigRequest());
  await dispatch(configLoaded);
  await wait(249);
  expect(target()).toBeUndefined();
  await wait(1);
  expect(target()).toEqual({ name: 'WELCOME_SCREEN' });
});

test('a configuration that the next screen loads does not open the welcome screen again', async () => {
  const { dispatch, resets } = start();
  await dispatch(configLoaded);
  await playVideo();
  await wait(250);
  await dispatch(getConfigRequest());
  await dispatch(configLoaded);
  await wait(250);
  expect(resets).toHaveLength(1);
});

test('the end event of a video that has not loaded is ignored', async () => {
  const { dispatch, target } = start();
  await dispatch(configLoaded);
  await act(async () => mockVideo.onEnd?.());
  await wait(1000);
  expect(target()).toBeUndefined();
});

test.each([
  ['fails', () => mockVideo.onError?.({ error: {} }), 0],
  ['never loads', () => {}, 10_000],
])('a video that %s does not stop the start', async (_what, happen, afterMs) => {
  const { dispatch, target } = start();
  await dispatch(configLoaded);
  await act(async () => happen());
  await wait(afterMs);
  await wait(250);
  expect(target()).toEqual({ name: 'WELCOME_SCREEN' });
});

const providerLogin = { name: 'TV_PROVIDER_SSO_LOGIN', params: { fromSplash: true } };
const granted = async () => true;
const refused = async () => false;
const failing = async (): Promise<boolean> => Promise.reject(new Error());
const welcome = { name: 'WELCOME_SCREEN' };

test.each([
  ['grants access', 'PROD', granted, providerLogin],
  ['refuses access', 'PROD', refused, welcome],
  ['fails', 'PROD', failing, welcome],
  ['gets no request', 'STAGE', granted, welcome],
] as const)('on iOS, the TV provider %s in %s', async (_response, environment, checkAccess, expected) => {
  overrideOs('ios');
  jest.spyOn(AppleTVProviderSSO, 'checkAccessStatus').mockImplementation(checkAccess);
  const { dispatch, target } = start();
  await dispatch(setUserSelectedEnv(environment));
  await dispatch(configLoaded);
  await playVideo();
  await wait(250);
  expect(target()).toEqual(expected);
});
