import 'src/platform/testing/nativeDevice';
import 'src/platform/cast/testing/nativeCast';
import 'src/platform/video/testing/nativeVideo';
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { AppStateStatus } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { APP_CONFIG } from 'src/environments/appConfig';
import { nativeCast } from 'src/platform/cast/testing/nativeCast';
import type { ConnectionType } from 'src/platform/reachability';
import { nativeDevice } from 'src/platform/testing/nativeDevice';
import { loaded, type NativeEvent, nativeVideo, progress, rate } from 'src/platform/video/testing/nativeVideo';
import type { ContentMetadata } from 'src/services/content/types';
import { getConfigSuccess } from 'src/store/config/actions';
import type { StoreAction } from 'src/store/core/types';
import { showPlayerSetItem } from 'src/store/player/actions';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';
import { setActiveProfile } from 'src/store/profiles/actions';
import { getProgramsSuccess } from 'src/store/programs/actions';
import { getChannelsStripeSuccess, getIOSDashChannelsStripeSuccess } from 'src/store/stripe/actions';
import { type FakeResponse, type SentRequest, startStore } from 'src/store/testing/startStore';
import { Player } from '../Player';
import { aChannel, aProgram, film, NOW_MS } from '../session/testing/watchedPlayer';

export { film };
export const episode: ContentMetadata = { ...film, id: 'first', type: 'episode', series_id: 'series' };
export const channelWithAds = aChannel('ads', { daiSystem: 'YoSpace', daiStream: { url: 'https://ads/live' } });
/** A channel whose ads the viewer isn't allowed to skip. */
export const channelWithoutSkips = aChannel('marked', { antiFFW: true });
/** After a minute, this channel shows a programme above the viewer's age limit. The next one begins 3 minutes later. */
export const channelOfLateShow = aChannel('late');
/** The guide doesn't know what this channel shows until a programme above the age limit begins, in 3 minutes. */
export const channelWithGap = aChannel('gap');

export const HEARTBEAT_SECONDS = 60;
const HOUR_MS = 3_600_000;
const PLAYLIST = '#EXTM3U\n#EXT-X-STREAM-INF:BANDWIDTH=1\nvariant.m3u8\n';
const NEXT_EPISODE = {
  assetId: 'second',
  itemType: 'VOD',
  title: 'Second',
  stream: { url: 'https://a/second.mpd', streamId: 'second' },
};

/** Returns the details of a film. By default there are none, so that the player uses the film itself. */
const noDetails = (_request: SentRequest): FakeResponse | Promise<FakeResponse> => ({ body: {} });
export const backEndResponses = { details: noDetails };

/** The manifests that the fake server returns, by path. Paths without an entry return `PLAYLIST`. */
export const manifests: Record<string, string> = {};

beforeEach(() => {
  for (const path of Object.keys(manifests)) delete manifests[path];
  backEndResponses.details = noDetails;
  jest.useFakeTimers({ now: NOW_MS });
  nativeDevice.emitAppState('active');
  nativeVideo.reset();
});
afterEach(() => letHappen(nativeCast.reset));

function startBackEnd(licenses: FakeResponse[]) {
  const playlists = ['film', 'second', 'ads', 'marked', 'late'].map((name) => `/${name}.mpd`).concat('/variant.m3u8');
  const backEnd = startStore(
    {
      Auth: { authentication_sso_login: '/login', authentication_login: '/login' },
      Streaming: { content_reporting: '/streaming', content_reporting_stop: '/stop' },
      Tv: { binge_watching_next: '/next' },
      Vod: { bookmark: '/bookmark', vod_movie_details: '/details' },
    },
    {
      ...Object.fromEntries(playlists.map((path) => [path, () => ({ body: manifests[path] ?? PLAYLIST })])),
      '/v1/drm/fairplay/license/film': () => licenses.shift() ?? { status: 500 },
      '/login': () => ({ body: { accessToken: 'fresh', refreshToken: 'fresh' } }),
      '/streaming': () => ({ body: { nextUpdateInSec: HEARTBEAT_SECONDS } }),
      '/stop': () => ({ body: {} }),
      '/next': () => ({ body: { item: NEXT_EPISODE } }),
      '/bookmark': () => ({ body: {} }),
      '/details': (request) => backEndResponses.details(request),
    },
  );
  const { api, envConfiguration } = backEnd.state().config;
  const app = { api_config: api, app_config: APP_CONFIG('PROD'), envConfiguration };
  backEnd.dispatch(
    getConfigSuccess({ ...app, feature_control: {}, layout_config: {}, content_config: {} } as never),
    setActiveProfile({ id: 'teen', name: 'Teen', parentalLevel: 12 }),
    getChannelsStripeSuccess({ items: [channelWithAds, channelWithoutSkips, channelOfLateShow, channelWithGap] }),
    getIOSDashChannelsStripeSuccess({ items: [channelOfLateShow] }),
    getProgramsSuccess({
      prevStartTime: 0,
      prevEndTime: 0,
      startTime: NOW_MS - HOUR_MS,
      endTime: NOW_MS + HOUR_MS,
      programsByChannels: {
        ads: [aProgram('ads', -30, 60)],
        marked: [aProgram('marked', -30, 60)],
        gap: [aProgram('gap', 3, 60, { parental_rating: 18 })],
        late: [aProgram('late', -29, 1), aProgram('late', 1, 4, { parental_rating: 18 }), aProgram('late', 4, 60)],
      },
    }),
  );
  return backEnd;
}

/** Runs `event`, and waits for the responses to the requests that it causes. No timers run in the meantime. */
export async function letHappen(event: () => unknown) {
  await act(async () => void (await event()));
  await act(async () => {
    for (let turn = 0; turn < 20; turn++) await new Promise<void>(jest.requireActual('node:timers').setImmediate);
  });
}

/**
 * Renders the real player with the real store and the libraries' own JavaScript. Only the native side is a mock, whose
 * events the test sends.
 */
export async function playerOnPhone(item: ContentMetadata, licenses: FakeResponse[] = []) {
  const backEnd = startBackEnd(licenses);
  const isFocused = jest.fn(() => true);
  const navigation = {
    goBack: jest.fn(),
    canGoBack: () => true,
    isFocused,
    addListener: () => () => {},
    setOptions() {},
  };
  backEnd.dispatch(showPlayerSetItem({ videoItem: item }));
  render(
    <Provider store={backEnd.store as never}>
      <NavigationContext value={navigation as never}>
        <Player navigation={navigation as never} route={{} as never} />
      </NavigationContext>
    </Provider>,
  );
  await letHappen(() => {});

  const control = (name: string) => screen.queryByTestId(name, { includeHiddenElements: true });
  const emit = (...events: NativeEvent[]) => letHappen(() => nativeVideo.emit(...events));
  const wait = (seconds: number) => letHappen(() => jest.advanceTimersByTimeAsync(seconds * 1000));

  return {
    emit,
    wait,
    /** Moves the clock without running timers, as on Android while the app is paused. */
    passTime: (seconds: number) => jest.setSystemTime(Date.now() + seconds * 1000),

    /** Loads the stream, and plays it at this position. */
    async playTo(seconds: number, languages?: string[]) {
      await emit(['onVideoLoadStart']);
      await emit(['onReadyForDisplay'], loaded(seconds, languages));
      await emit(rate(1), ['onReadyForDisplay']);
      await wait(1);
      await emit(progress(seconds));
    },

    setAppState: (status: AppStateStatus) => letHappen(() => nativeDevice.emitAppState(status)),
    setConnected: (isConnected: boolean, type?: ConnectionType) =>
      letHappen(() => nativeDevice.emitConnection(isConnected, type)),
    dispatch: (action: StoreAction) => letHappen(() => backEnd.dispatch(action)),
    /** Simulates a link that opens another page while the player's screen still fades out. */
    leadAway: () => isFocused.mockReturnValue(false),
    /** Taps the right half of the picture. */
    async tapRight() {
      const at = { nativeEvent: { pageX: 10_000 } };
      await letHappen(() => fireEvent(screen.getByTestId('player_picture'), 'pressIn', at));
      await letHappen(() => fireEvent.press(screen.getByTestId('player_picture'), at));
    },
    press: (name: string) =>
      letHappen(() => fireEvent.press(screen.getByTestId(name, { includeHiddenElements: true }))),

    /** Returns what the viewer sees: an error code or the most important control. */
    shows() {
      if (!selectIfPlayerModalVisible(backEnd.state())) return 'no player';
      const code = /\bP[NDGS]\d\d\b/.exec(JSON.stringify(screen.toJSON()))?.[0];
      if (code) return code;
      if (control('player_pause_button')) return 'pause button';
      if (control('player_play_button')) return 'play button';
      return control('player_close') ? 'close button' : 'no controls';
    },

    /** Drags the slider's thumb by a share of the track, and holds it there. The returned function releases it. */
    async dragBy(share: number) {
      const slider = screen.getByTestId('player_progress_bar', { includeHiddenElements: true });
      await letHappen(() => fireEvent(slider, 'layout', { nativeEvent: { layout: { width: 1000 } } }));
      const { handlers } = screen.UNSAFE_getAllByType(GestureDetector).at(-1)!.props.gesture;
      await letHappen(() => handlers.onBegin({ absoluteX: 0 }));
      await letHappen(() => handlers.onUpdate({ absoluteX: share * 1000 }));
      return () => letHappen(() => handlers.onEnd({ absoluteX: share * 1000 }));
    },

    timesGoneBack: () => navigation.goBack.mock.calls.length,
    requestsTo: backEnd.requestsTo,
    savedPositions: () =>
      backEnd
        .requestsTo('/bookmark')
        .flatMap(({ body }) => (body as { currentPosition?: number })?.currentPosition ?? []),
  };
}

export type PlayerOnPhone = Awaited<ReturnType<typeof playerOnPhone>>;
