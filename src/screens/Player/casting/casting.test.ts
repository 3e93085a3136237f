import { cast } from 'src/platform/cast';
import { overrideOs } from 'src/platform/os';
import type { ContentMetadata } from 'src/services/content/types';
import { selectEnvConfig } from 'src/store/config/selectors';
import { setPlayer } from 'src/store/player/actions';
import { selectPlayerConfig } from 'src/store/player/selectors';
import { getChannelsStripeSuccess } from 'src/store/stripe/actions';
import { type FakeResponse, startStore } from 'src/store/testing/startStore';
import { loginSsoSuccess } from 'src/store/user/actions';
import { type CastSender, liveLoadRequest, onDemandLoadRequest } from './castLoadRequests';
import { createCasting } from './createCasting';

const sender: CastSender = {
  accessToken: 'token',
  language: 'no',
  countryCode: 'no',
  deviceId: 'phone',
  deviceOs: 'android',
  sessionId: 'one',
  envConfig: { BASE_URL: 'https://back.end', CONVIVA_API_KEY: 'key', NPAW_ENV: 'account' },
};

test('an episode’s title begins with its numbers, and missing values are sent as the receiver expects them', () => {
  const episode = { id: 'e', title: 'Pilot', item_type: 'VOD', season_no: 2, episode_no: 5 };
  const { mediaInfo, startTime } = onDemandLoadRequest(episode, undefined, undefined, 600, sender);
  expect(startTime).toBe(600);
  expect(mediaInfo).toMatchObject({ contentId: '0', contentUrl: '0', streamType: 'BUFFERED' });
  expect(mediaInfo.metadata).toMatchObject({ title: 'S2 E5 Pilot', assetId: 'e' });
  expect(mediaInfo.customData).toMatchObject({
    videoType: 'VOD',
    providerId: '0',
    convivaEnabled: true,
    convivaViewerId: 'undefined',
    npawAccountCode: '',
    startTimestamp: 0,
  });
  const film = onDemandLoadRequest({ ...episode, season_no: 0 }, undefined, undefined, 0, sender);
  expect(film.mediaInfo.metadata?.title).toBe('Pilot');
});

test('the request for a channel contains its current programme, and which monitoring systems the receiver may use', () => {
  const program = { id: 'p', title: 'News', air_time_start: 10, air_time_end: 20 };
  const channel = { id: '12', title: 'One', streamId: 's12' };
  const npaw = { systemName: 'NPAW', enabled: true, userId: 'viewer' };
  const conviva = { systemName: 'CONVIVA', enabled: false };
  const { mediaInfo } = liveLoadRequest(program, channel, 'https://cdn/live.mpd', { ...sender, npaw, conviva });
  expect(mediaInfo).toMatchObject({ contentId: 's12', contentUrl: 'https://cdn/live.mpd', streamType: 'LIVE' });
  expect(mediaInfo.customData).toMatchObject({
    channelId: '12',
    program: 'News',
    endTimestamo: 20,
    npawAccountCode: 'account',
    convivaEnabled: false,
  });
});

const channels: ContentMetadata[] = [
  { id: '12', title: 'One', streamId: 's12', psum: true, playback_urls: [{ url: 'https://cdn/own.mpd' }] },
  { id: '13', title: 'Two', streamId: 's13', playback_urls: [{ url: 'https://cdn/two.mpd' }] },
];

/** Connects a phone to a receiver. The playout service returns the given responses, one after the other. */
async function connect(...responses: FakeResponse[]) {
  const backEnd = startStore({ Auth: { authentication_sso_login: '/login' } }, {});
  const base = new URL(selectEnvConfig(backEnd.state()).BASE_URL).pathname;
  const lookups: string[] = [];
  globalThis.fetch = jest.fn(async (url: string) => {
    const { pathname } = new URL(url);
    if (!pathname.startsWith(`${base}/playout/`) && pathname !== '/login') return new Response('', { status: 404 });
    lookups.push(pathname.replace(base, ''));
    const { status = 200, body } = responses.shift() ?? { status: 404 };
    return new Response(JSON.stringify(body), { status });
  }) as never;
  backEnd.dispatch(getChannelsStripeSuccess({ items: channels }));

  Object.assign(globalThis, { tavorinCastDevices: [{ deviceId: 'tv', friendlyName: 'TV' }] });
  await cast.startDiscovery();
  await cast.startSession('tv');
  const onError = jest.fn();
  const casting = createCasting({ newRelicBase: () => ({}), onError });
  const { client } = cast.getCurrentSession()!;
  const loaded = () =>
    new Promise<string | undefined>((resolve) => {
      const end = client.onMediaPlaybackStarted((status) => {
        end();
        resolve(status?.mediaInfo?.contentUrl);
      });
    });
  return { ...backEnd, casting, client, loaded, lookups, onError };
}

afterEach(async () => {
  overrideOs(undefined);
  await cast.endCurrentSession(true);
});

const found: FakeResponse = { body: { stream: { url: 'https://cdn/found.mpd' } } };

test('the request to the playout service is repeated until it returns an address for the channel', async () => {
  const { casting, loaded, lookups, onError, state } = await connect({ status: 500 }, found);
  const url = loaded();
  casting.castLiveItem({ id: 'news', channel_id: '12' });
  expect(await url).toBe('https://cdn/found.mpd');
  expect(lookups).toEqual(['/playout/channel/12', '/playout/channel/12']);
  expect(onError).not.toHaveBeenCalled();
  expect(selectPlayerConfig(state()).videoItem?.id).toBe('12');
});

test('if the playout service has no address, the channel’s own one is used and the failure is reported', async () => {
  const { casting, loaded, lookups, onError } = await connect();
  const url = loaded();
  casting.castLiveItem({ id: '12' });
  expect(await url).toBe('https://cdn/own.mpd');
  expect(lookups).toHaveLength(3);
  expect(onError).toHaveBeenCalledWith(expect.objectContaining({ errorCode: 'PS01', shouldDisplay: false }));
});

test.each<[string, number, FakeResponse, string, string[]]>([
  [
    'a new token if the old one has expired',
    -1,
    { body: { accessToken: 'new', refreshToken: 'new' } },
    'new',
    ['/login'],
  ],
  ['the old token if it can’t be renewed', -1, { status: 503 }, 'old', ['/login']],
  ['the token of the phone while it is valid', 1, {}, 'old', []],
])('a receiver gets %s', async (_token, expiresInMinutes, response, sent, requests) => {
  const { casting, client, dispatch, loaded, lookups } = await connect(response);
  const expirationTime = Date.now() + expiresInMinutes * 60_000;
  dispatch(loginSsoSuccess({ accessToken: 'old', refreshToken: 'old', expirationTime }));
  const loadMedia = jest.spyOn(client, 'loadMedia');
  const started = loaded();
  casting.castItem({ id: 'film', item_type: 'VOD', playback_urls: [{ url: 'https://cdn/film.mpd' }] }, 0);
  await started;
  expect(loadMedia.mock.lastCall?.[0].mediaInfo.customData?.apiToken).toBe(sent);
  expect(lookups).toEqual(requests);
  jest.restoreAllMocks();
});

test('of two quick choices only the second reaches the receiver', async () => {
  const { casting, loaded, lookups } = await connect(found);
  const url = loaded();
  casting.castLiveItem({ id: '12' });
  casting.castLiveItem({ id: '13' });
  expect(await url).toBe('https://cdn/two.mpd');
  expect(lookups).toEqual([]);
});

test('`stopOwnMedia` stops what this phone has sent, or prevents it from starting, but leaves another phone’s media alone', async () => {
  const { casting, client, loaded } = await connect();
  const film = { id: 'film', item_type: 'VOD', playback_urls: [{ url: 'https://cdn/film.mpd' }] };
  const settle = () => new Promise((resolve) => setTimeout(resolve, 20));
  casting.castItem(film, 0);
  casting.stopOwnMedia();
  await settle();
  expect(await client.getMediaStatus()).toBeNull();

  const started = loaded();
  casting.castItem(film, 0);
  await started;
  casting.stopOwnMedia();
  await settle();
  expect(await client.getMediaStatus()).toBeNull();

  await client.loadMedia({ mediaInfo: { contentId: 'theirs', customData: { deviceId: 'another phone' } } });
  casting.stopOwnMedia();
  await settle();
  expect((await client.getMediaStatus())?.mediaInfo?.contentId).toBe('theirs');
});

test('`stopOwnMedia` still reaches the receiver if the player’s screen disappears at once', async () => {
  const { casting, client, loaded } = await connect();
  const started = loaded();
  casting.castItem({ id: 'film', item_type: 'VOD', playback_urls: [{ url: 'https://cdn/film.mpd' }] }, 0);
  await started;
  casting.stopOwnMedia();
  casting.release();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(await client.getMediaStatus()).toBeNull();
});

test('nothing is sent if the player closes while the receiver is still stopping its previous media', async () => {
  const { casting, client, state } = await connect();
  const stop = jest.spyOn(client, 'stop').mockImplementation(async () => casting.release());
  const loadMedia = jest.spyOn(client, 'loadMedia');
  casting.castItem({ id: 'film', item_type: 'VOD', playback_urls: [{ url: 'https://cdn/film.mpd' }] }, 0);
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(stop).toHaveBeenCalled();
  expect(loadMedia).not.toHaveBeenCalled();
  expect(selectPlayerConfig(state()).videoItem).toBeUndefined();
  jest.restoreAllMocks();
});

test('media that the receiver plays already continues undisturbed', async () => {
  const { casting, client, loaded } = await connect();
  const first = loaded();
  const film = { id: 'film', item_type: 'VOD', playback_urls: [{ url: 'https://cdn/film.mpd' }] };
  casting.castItem(film, 90);
  expect(await first).toBe('https://cdn/film.mpd');
  const onStatus = jest.fn();
  client.onMediaStatusUpdated(onStatus);
  casting.castItem(film, 0);
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(onStatus).not.toHaveBeenCalled();
  expect((await client.getMediaStatus())?.streamPosition).toBe(90);
});

test.each(['IDLE', 'BUFFERING'] as const)(
  'a film is sent again if the receiver reports it as %s',
  async (playerState) => {
    const { casting, client, loaded } = await connect();
    const mediaInfo = { contentId: 'film', customData: { assetId: 'film' } };
    jest.spyOn(client, 'getMediaStatus').mockResolvedValue({ playerState, streamPosition: 90, mediaInfo });
    const started = loaded();
    casting.castItem({ id: 'film', item_type: 'VOD', playback_urls: [{ url: 'https://cdn/film.mpd' }] }, 90);
    expect(await started).toBe('https://cdn/film.mpd');
    jest.restoreAllMocks();
  },
);

test('when casting ends, the player on iOS gets the item back with a stream that iOS can play', async () => {
  overrideOs('ios');
  const { casting, loaded, dispatch, until } = await connect();
  const started = loaded();
  casting.castItem({ id: 'film', item_type: 'VOD', playback_urls: [{ url: 'https://cdn/film.mpd' }] }, 0);
  await started;
  dispatch(setPlayer({ videoItem: undefined }));
  await cast.endCurrentSession(true);
  await until((state) => selectPlayerConfig(state).videoItem?.id === 'film');
  casting.release();
});
