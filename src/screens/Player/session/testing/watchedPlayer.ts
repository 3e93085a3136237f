import { APP_CONFIG } from 'src/environments/appConfig';
import type { ContentMetadata } from 'src/services/content/types';
import { hasPlayerError } from 'src/services/errors/playerErrors';
import { getConfigSuccess } from 'src/store/config/actions';
import { showPlayerSetItem } from 'src/store/player/actions';
import type { PlayerItemConfig } from 'src/store/player/types';
import { getProgramsSuccess } from 'src/store/programs/actions';
import { getChannelsStripeSuccess } from 'src/store/stripe/actions';
import { type FakeResponse, type SentRequest, startStore } from 'src/store/testing/startStore';
import { adBreakReducer } from '../../adCounter/adBreak';
import { createPlayerSession } from '../createPlayerSession';
import type { BookmarkRecord, PlayerPorts } from '../player';

export const NOW_MS = Date.UTC(2026, 2, 14, 19, 30);
const NOW = NOW_MS / 1000;
const MINUTE = 60;
export const LIVE_WINDOW = 3600;

export const film: ContentMetadata = {
  id: 'film',
  item_type: 'VOD',
  type: 'other',
  title: 'Film',
  playback_urls: [{ type: 'movie', url: 'https://a/film.mpd', streamId: 'film' }],
};
export const otherFilm: ContentMetadata = {
  ...film,
  id: 'other',
  playback_urls: [{ type: 'movie', url: 'https://a/other.mpd', streamId: 'other' }],
};
export const aChannel = (id: string, more: ContentMetadata = {}): ContentMetadata => ({
  id,
  type: 'tv_channel',
  title: `Channel ${id}`,
  streamId: id,
  playback_urls: [{ type: 'movie', url: `https://a/${id}.mpd` }],
  startOver: true,
  startOverWindowLength: 4 * LIVE_WINDOW,
  ...more,
});
/** `from` and `to` are minutes from the beginning of the test. */
export const aProgram = (channelId: string, from: number, to: number, more: ContentMetadata = {}): ContentMetadata => ({
  id: `${channelId}@${from}`,
  item_type: 'EPG',
  type: 'program',
  title: `From ${from}`,
  channel_id: channelId,
  air_time_start: NOW + from * MINUTE,
  air_time_end: NOW + to * MINUTE,
  ...more,
});

/**
 * A fake of the screen's video element. It opens the streams that the session sets, and plays them with the test's
 * clock.
 */
function createScreen(session: ReturnType<typeof createPlayerSession>) {
  const { player } = session;
  let opened = '';
  let isLoaded = false;
  let drm: object | undefined;
  let drmTimer: ReturnType<typeof setTimeout> | undefined;
  const position = { seconds: 0 };
  /** The beginning of a start-over stream. The user can seek back to it at any time, unlike in a normal live stream. */
  let startedAtMs: number | undefined;
  const seekable = () => {
    if (!player.derived.isLive) return 1800;
    return startedAtMs === undefined ? LIVE_WINDOW : (Date.now() - startedAtMs) / 1000;
  };
  const failing = new Set<string>();
  /** While `isStalled` is true, the video receives no more data. */
  const connection = { isStalled: false };

  const isMounted = () => !player.state.isClosing && !player.derived.isBlocked && !player.derived.isCasting;

  function render() {
    const { source, maxForceRetryNumber, daiRetryCount } = player.state;
    const wanted = isMounted() && drm && source ? `${source.uri} ${maxForceRetryNumber} ${daiRetryCount}` : '';
    if (wanted === opened) return;
    opened = wanted;
    isLoaded = false;
    position.seconds = 0;
    const startsAt = new URL(source?.uri ?? 'https://a').searchParams.get('t');
    startedAtMs = startsAt ? Date.parse(startsAt) : undefined;
    if (!wanted || !source) return;
    player.onLoadStart();
    setTimeout(() => {
      if (opened !== wanted) return;
      if (failing.has(source.uri) || !player.state.isOnline) {
        player.onError({ error: { errorCode: 2001 } });
        return;
      }
      isLoaded = true;
      if (player.derived.isLive) position.seconds = seekable();
      const currentTime = position.seconds;
      player.onLoad({ currentTime, duration: seekable(), nielsenDuration: 1800, audioTracks: [], textTracks: [] });
      // A phone reports its first position before it carries out a seek.
      player.onProgress({ currentTime, seekableDuration: seekable() });
    }, 300);
  }
  session.subscribe(render);

  const clock = setInterval(() => {
    const { isPaused, isOnline, appState } = player.state;
    if (!isLoaded || !isMounted()) return;
    const isStopped = isPaused || !isOnline || appState === 'background' || connection.isStalled;
    const { isLive } = player.derived;
    // The position in a live stream counts from the start of the window. The window moves on every second, so the
    // position decreases while the video is paused.
    position.seconds += (isStopped ? 0 : 1) - (isLive && startedAtMs === undefined ? 1 : 0);
    if (isStopped) return;
    if (!isLive && position.seconds >= 1800) {
      player.onEnd();
      return;
    }
    player.onProgress({
      currentTime: position.seconds,
      contentTime: position.seconds,
      seekableDuration: seekable(),
    });
  }, 1000);

  return {
    position,
    failing,
    connection,
    render,
    getDRM(streamId?: string, url?: string) {
      clearTimeout(drmTimer);
      drm = undefined;
      render();
      if (!streamId || !url) return;
      drmTimer = setTimeout(() => {
        drm = {};
        render();
      }, 50);
    },
    seek(seconds: number) {
      position.seconds = seconds;
      if (!isLoaded || connection.isStalled) return;
      setTimeout(() => player.onSeek({ currentTime: seconds }), 100);
    },
    isLoaded: () => isLoaded,
    end: () => clearInterval(clock),
  };
}

const programsOf = (channels: ContentMetadata[], programs: ContentMetadata[]) =>
  getProgramsSuccess({
    prevStartTime: 0,
    prevEndTime: 0,
    startTime: NOW_MS - 6 * LIVE_WINDOW * 1000,
    endTime: NOW_MS + 6 * LIVE_WINDOW * 1000,
    programsByChannels: Object.fromEntries(
      channels.map(({ id = '' }) => [id, programs.filter(({ channel_id }) => channel_id === id)]),
    ),
  });

// A player saves its first checkpoint after a random time. In tests, this is always five minutes.
beforeEach(() => void jest.spyOn(Math, 'random').mockReturnValue(0));

/**
 * A player session with the real store and with fakes of the back end, the video and the device. Everything runs by the
 * test's clock.
 */
export function watchedPlayer(channels: ContentMetadata[] = [], programs?: ContentMetadata[]) {
  const responses: {
    playout: (id?: string) => Promise<string | undefined>;
    session: FakeResponse;
    guide: (request: SentRequest) => FakeResponse | Promise<FakeResponse>;
  } = {
    playout: async () => undefined,
    session: { status: 500 },
    guide: () => ({ status: 500 }),
  };
  const backEnd = startStore(
    { Auth: { authentication_sso_login: '/login' }, Tv: { epg_list: '/guide' } },
    {
      '/login': () => responses.session,
      // After a renewal, the client has its built-in routes.
      '/v1/authentication/login': () => responses.session,
      '/guide': (request) => responses.guide(request),
    },
  );
  const bookmarks: BookmarkRecord[] = [];
  const checkpoints: BookmarkRecord[] = [];
  const events: string[] = [];
  const attributes: object[] = [];
  /** The ids of the items that were reported to the statistics service. */
  const views: (string | undefined)[] = [];
  /** The calls of the audience measurement: positions as numbers, all other calls by name. */
  const heard: (string | number)[] = [];
  let onMeasurementReady: (instanceId: string) => void = () => {};
  const left: string[] = [];
  const lookups: string[] = [];
  const cast: string[] = [];

  const { api, envConfiguration } = backEnd.state().config;
  const app = { api_config: api, app_config: APP_CONFIG('PROD'), envConfiguration };
  backEnd.dispatch(
    getConfigSuccess({ ...app, feature_control: {}, layout_config: {}, content_config: {} } as never),
    getChannelsStripeSuccess({ items: channels }),
  );
  if (programs) backEnd.dispatch(programsOf(channels, programs));

  let screen: ReturnType<typeof createScreen>;
  const playout = (id?: string) => {
    lookups.push(id ?? '');
    return responses.playout(id);
  };
  const ports: PlayerPorts = {
    store: backEnd.store,
    video: { isThere: () => true, seek: (seconds) => screen.seek(seconds) },
    cast: {
      castItem: (item, start) => cast.push(`${item.id} ${start}`),
      castLiveItem: (item) => cast.push(`${item.channel_id ?? item.id} live`),
      stopOwnMedia: () => cast.push('stop'),
      terminateSession: () => cast.push('end'),
      openMultisenderCast: () => cast.push('other sender'),
    },
    kit: {
      getDRM: (streamId, url) => screen.getDRM(streamId, url),
      onLoadData: () => {},
      onReceiverData: () => {},
      onSelectAudioTrack: () => {},
      onSelectTextTrack: () => {},
      onNextItem: () => {},
      onAdEvent: (event) => player.set({ adBreak: adBreakReducer(player.state.adBreak, event) }),
      closeConcurrencySession: () => {},
      onDeviceLimitReset: () => {},
    },
    playout: { getDRMLevel: async () => null, getLivePsumUrl: playout, getCatchupPsumUrl: playout },
    pictureInPicture: {
      setPipFlag: () => {},
      setPipPlayStatus: () => {},
      setIsAdPlaying: () => {},
      stopPip: () => {},
      onModeChange: () => () => {},
      onAction: () => () => {},
    },
    audience: {
      onInstanceReady(listener) {
        onMeasurementReady = listener;
        return () => {};
      },
      createInstance() {
        heard.push('instance');
        setTimeout(() => onMeasurementReady('measurement'), 0);
      },
      play: () => heard.push('play'),
      loadMetadata: () => heard.push('metadata'),
      setPlayheadPosition: (_id, seconds) => heard.push(seconds),
      stop: () => heard.push('stop'),
      end: () => heard.push('end'),
    },
    navigation: {
      isFocused: () => true,
      canGoBack: () => true,
      goBack: () => left.push('back'),
      openRoot: () => left.push('root'),
      replaceWithDetails: (item) => left.push(`details of ${item.id}`),
      cameFromDetails: () => false,
    },
    saveBookmark: (bookmark, isCheckpoint) => (isCheckpoint ? checkpoints : bookmarks).push(bookmark),
    track(event, details) {
      events.push(event);
      attributes.push(details ?? {});
    },
    reportView: () => views.push(player.state.currentItem?.id),
    enterFullScreen: () => {},
    leaveFullScreen: () => {},
    reportInternalError: (error) => {
      throw error;
    },
  };
  const session = createPlayerSession(ports);
  // Jest sorts with random numbers when it reports a failed test. If they were all the same, the stack would overflow.
  jest.spyOn(Math, 'random').mockRestore();
  const { player } = session;
  screen = createScreen(session);
  const close = session.open();

  return {
    player,
    screen,
    store: backEnd,
    bookmarks,
    checkpoints,
    events,
    attributes,
    views,
    heard,
    left,
    lookups,
    responses,
    cast,
    play: (config: PlayerItemConfig | ContentMetadata) =>
      backEnd.dispatch(showPlayerSetItem('videoItem' in config ? config : { videoItem: config as ContentMetadata })),
    /** Loads programmes into the store, as another screen may do at any time. */
    loadPrograms: (loaded: ContentMetadata[]) => backEnd.dispatch(programsOf(channels, loaded)),
    wait: (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000),
    /** Returns one word for what the viewer sees. */
    sees() {
      const { isClosing, errorMessage, isUnplayable, pausedByUser, isPaused, readyToPlay } = player.state;
      if (isClosing) return 'closed';
      if (hasPlayerError(errorMessage)) return 'error';
      if (isUnplayable) return 'unplayable';
      if (player.derived.isCasting) return 'casting';
      if (!readyToPlay || player.state.seek.isSeeking || player.state.isBuffering) return 'spinner';
      if (isPaused) return pausedByUser ? 'paused' : 'stands still';
      return 'plays';
    },
    end() {
      screen.end();
      close();
    },
  };
}

export type WatchedPlayer = ReturnType<typeof watchedPlayer>;
