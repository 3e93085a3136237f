import { PlaybackTypes } from 'src/services/content/enumerations';
import type { ContentMetadata } from 'src/services/content/types';
import { SCREEN } from 'src/services/navigation/screens';
import { type DeeplinkContext, enterByDeeplink, followChannel, followDetails, hasRentals } from './followDeeplink';
import { parseDeeplink } from './parseDeeplink';

const HOME = 'MODULE_MAIN_MENU_HOME';
const aContext = (changes: Partial<DeeplinkContext> = {}): DeeplinkContext => ({
  isGuest: false,
  isGeoblocked: false,
  hasActiveProfile: true,
  isChoosingProfile: false,
  profileCount: 2,
  mainMenu: [HOME, 'FILMS'],
  isPlayerOpen: false,
  isAtStart: false,
  tab: HOME,
  tabs: [HOME, 'FILMS'],
  isWelcomeMode: false,
  ...changes,
});

const fromPage = { force: false, initial: false };
const launch = { force: false, initial: true, isLaunch: true };
const follow = (url: string, context?: Partial<DeeplinkContext>) => enterByDeeplink(url, fromPage, aContext(context));
const toTabs = { do: 'resetTo', route: 'ROOT' };
const resetPresentation = { do: 'resetPresentation' };
const logIn = {
  do: 'openTab',
  params: { screen: HOME, params: { screen: 'LOGIN_REQUIRED_DIALOG', params: { show: true }, initial: false } },
};

test('a detail link opens the item in the tab, or in place of the player', () => {
  const url = 'tavorin://detail/vod/asset/42';
  const item = { action_type: 'detail', item_type: 'VOD', type: 'other', id: '42', series_id: '42' };
  const params = { item, isDeeplink: true, deeplink: url };
  expect(follow(url)).toEqual([
    resetPresentation,
    { do: 'openTab', params: { screen: HOME, params: { screen: 'DETAILS', params, initial: false } } },
  ]);
  expect(follow(url, { isPlayerOpen: true })).toEqual([
    resetPresentation,
    { do: 'replaceScreen', route: 'DETAILS', params },
  ]);
});

test.each(['tavorin://detail/vod/asset/42', 'tavorin://media-list/NEW'])(
  '%s opens in the first tab if a child’s menu doesn’t contain the link’s own tab',
  (url) => {
    expect(follow(url, { tabs: ['KIDS', 'FILMS'] })).toContainEqual(
      expect.objectContaining({ do: 'openTab', params: expect.objectContaining({ screen: 'KIDS' }) }),
    );
  },
);

test.each(['tavorin://menu/1', 'tavorin://media-list/NEW'])('%s closes the player before it opens a page', (url) => {
  expect(follow(url, { isPlayerOpen: true }).map((command) => command.do)).toEqual([
    'resetPresentation',
    'leavePlayer',
    'openTab',
  ]);
});

test.each([
  ['tavorin://menu/1', [resetPresentation, { do: 'openTab', params: { screen: 'FILMS' } }]],
  ['tavorin://menu/', [resetPresentation, { do: 'openTab', params: { screen: HOME } }]],
  ['tavorin://menu/x', []],
  ['tavorin://menu/7', []],
  ['tavorin://action/logout', [resetPresentation, { do: 'logOut' }]],
  ['tavorin://action/other', []],
  [
    'tavorin://app/other://open/me#com.other.app',
    [{ do: 'openApp', address: 'other://open/me', storeReference: 'com.other.app' }],
  ],
  ['tavorin://surprise/vod/asset/1', []],
  ['tavorin://', []],
  ['tavorin://play', []],
  ['tavorin://detail/vod/series', []],
  ['tavorin://media-list', []],
])('%s leads to %j', (url, commands) => {
  expect(follow(url)).toEqual(commands);
});

test('a media list opens in the home tab, whichever tab is open', () => {
  const [, openTab] = follow('tavorin://media-list/top-10', { tab: 'FILMS' });
  const filter = ['id[top-10]', 'source[cw]', 'includeLte[true]'];
  expect(openTab).toMatchObject({
    params: {
      screen: HOME,
      params: { screen: 'COLLECTION', params: { title: 'top-10', collection: { datasource: { params: { filter } } } } },
    },
  });
});

test.each([
  ['tavorin://play/vod/asset/1', 'findDetails'],
  ['tavorin://play/live/c1/EPG', 'findChannel'],
  ['tavorin://detail/live/c1', 'findChannel'],
])('the content of %s is looked up for users, while a guest is asked to sign in', (url, lookUp) => {
  expect(follow(url)).toEqual([{ do: lookUp, link: parseDeeplink(url) }]);
  expect(follow(url, { isGuest: true })).toEqual([logIn]);
  expect(follow(url, { isWelcomeMode: true })).toEqual([]);
});

test('abroad, a link can show details, and a play link opens the dialog that says why nothing plays', () => {
  const abroad = { isGeoblocked: true };
  expect(follow('tavorin://detail/live/c1', abroad)).toMatchObject([{ do: 'findChannel' }]);
  expect(follow('tavorin://play/live/c1/EPG', abroad)).toEqual([logIn]);
  expect(follow('tavorin://play/vod/asset/1', abroad)).toEqual([logIn]);
});

test('a start opens the tabs even if its link is invalid, or else the profile selection', () => {
  const url = 'tavorin://surprise';
  expect(enterByDeeplink(null, launch, aContext())).toEqual([toTabs]);
  expect(enterByDeeplink(url, launch, aContext())).toEqual([toTabs]);
  expect(enterByDeeplink(url, launch, aContext({ isGuest: true }))).toEqual([toTabs]);
  const unchosen = aContext({ hasActiveProfile: false });
  expect(enterByDeeplink(url, launch, unchosen)).toEqual([
    { do: 'resetTo', route: 'PROFILE_SELECT', params: { deeplink: url } },
  ]);
  expect(enterByDeeplink(url, { ...launch, force: true }, unchosen)).toEqual([toTabs]);
});

test.each([
  ['tavorin://detail/vod/asset/1', ['waitForProfile']],
  ['tavorin://play/live/c1', ['waitForProfile']],
  ['tavorin://menu/1', ['waitForProfile']],
  ['tavorin://action/logout', ['resetPresentation', 'logOut']],
  ['tavorin://app/other://open/me#com.other.app', ['openApp']],
])('while the profile selection is open, %s leads to %j', (url, commands) => {
  const fromOutside = { force: true, initial: true };
  const choosing = { isChoosingProfile: true, hasActiveProfile: false, profileCount: 1 };
  expect(enterByDeeplink(url, fromOutside, aContext(choosing)).map((command) => command.do)).toEqual(commands);
});

test('a link from outside resets the navigation only if the account has a single profile', () => {
  const fromOutside = { force: true, initial: true };
  const enter = (profileCount: number, context: Partial<DeeplinkContext> = { isPlayerOpen: true }) =>
    enterByDeeplink('tavorin://detail/vod/asset/1', fromOutside, aContext({ profileCount, ...context }));
  expect(enter(1).map((command) => command.do)).toEqual(['resetTo', 'resetPresentation', 'openTab']);
  expect(enter(2).map((command) => command.do)).toEqual(['resetPresentation', 'replaceScreen']);
  // Only the first page of the tab is open. A reset would close nothing, but load that page again.
  expect(enter(1, { isAtStart: true }).map((command) => command.do)).toEqual(['resetPresentation', 'openTab']);
});

test.each([
  ['tavorin://', []],
  ['tavorin://payment/done', []],
  ['tavorin://menu/7', []],
  ['tavorin://app/other://open/me#com.other.app', ['openApp']],
  ['tavorin://action/logout', ['resetTo', 'resetPresentation', 'logOut']],
])('if another app returns to an open page by %s, this leads to %j', (url, commands) => {
  const context = aContext({ profileCount: 1, isPlayerOpen: true });
  expect(enterByDeeplink(url, { force: true, initial: true }, context).map((command) => command.do)).toEqual(commands);
});

test('a live link plays its channel, and at once if no tabs have to open first', () => {
  const now = { id: 'news' };
  const channel = { channel_id: 'c1', now };
  const after = (url: string, context?: Partial<DeeplinkContext>) =>
    followChannel(parseDeeplink(url), [{ channel_id: 'c' }, channel], aContext(context));
  const play = { do: 'play', afterMs: 0, config: { videoItem: now, nowNextItem: channel } };
  expect(after('tavorin://play/live/c1/EPG')).toMatchObject([play]);
  expect(after('tavorin://play/live/c1/')).toMatchObject([
    { ...toTabs, params: { screen: HOME } },
    { ...play, afterMs: 1000 },
  ]);
  expect(after('tavorin://play/live/c1/', { isPlayerOpen: true })).toMatchObject([play]);
  expect(after('tavorin://play/live/c1/', { isAtStart: true })).toMatchObject([play]);
  expect(after('tavorin://play/live/c2/')).toEqual([]);
  expect(after('tavorin://detail/live/c1')[1]).toMatchObject({
    params: { params: { screen: SCREEN.DETAILS, params: { item: { id: 'news', channel_id: 'c1' } } } },
  });
});

test('a link to a past programme opens the player at once if it comes from the guide', () => {
  const steps = (url: string) => follow(url).map((command) => command.do);
  expect(steps('tavorin://play/epg-cu/asset/42/EPG')).toEqual(['openPlayer', 'findDetails']);
  expect(steps('tavorin://play/epg-cu/asset/42')).toEqual(['findDetails']);
});

describe('a play link of a series', () => {
  const stream = { type: 'episode', item_type: 'VOD', playback_urls: [{ url: 'https://cdn/1.mpd' }] };
  const episode = (season_no: number, episode_no: number): ContentMetadata => ({
    id: `s${season_no}e${episode_no}`,
    season_no,
    episode_no,
    ...stream,
  });
  const series = {
    id: '77',
    seasons: [
      { seasonNumber: 2, episodes: [episode(2, 1), episode(2, 5)] },
      { seasonNumber: 1, episodes: [episode(1, 2), episode(1, 1)] },
    ],
  };
  const played = (url: string, bookmarks = {}, details: ContentMetadata = series) => {
    const [command] = followDetails(parseDeeplink(url), details, aContext(), { bookmarks, purchases: [], nowMs: 0 });
    if (command?.do !== 'play') throw new Error('Nothing is played');
    expect(command).toMatchObject({ afterMs: 500, config: { playbackType: PlaybackTypes.movie } });
    return [command.config.videoItem?.id, command.config.bookmark];
  };
  const url = 'tavorin://play/vod/series/77';

  test.each([
    ['the first episode there is', {}, 's2e1', undefined],
    [
      'the unfinished episode watched last, from its bookmark',
      {
        s1e1: { currentPosition: 30, lastWatchedTime: 1 },
        s2e5: { currentPosition: 60, lastWatchedTime: 2 },
        s2e1: { finished: true, lastWatchedTime: 3 },
      },
      's2e5',
      60,
    ],
    ['the episode after the finished one', { s1e2: { finished: true, lastWatchedTime: 3 } }, 's2e1', undefined],
    ['the first episode after the last one', { s2e5: { finished: true, lastWatchedTime: 3 } }, 's2e1', undefined],
  ])('plays %s', (_case, bookmarks, id, position) => {
    expect(played(url, bookmarks)).toEqual([id, position]);
  });

  test('plays only what can be watched', () => {
    const episodes = [
      { id: 'lost', episode_no: 1 },
      { ...stream, id: 'seen', episode_no: 2 },
      { id: 'announced', episode_no: 3 },
    ];
    const details = { id: '77', seasons: [{ episodes }] };
    expect(played(url, {}, details)).toEqual(['seen', undefined]);
    expect(played(url, { seen: { finished: true, lastWatchedTime: 1 } }, details)).toEqual(['seen', undefined]);
  });

  test('plays the episode that it names from the beginning', () => {
    expect(played(`${url}/2/5`, { s2e5: { currentPosition: 60, lastWatchedTime: 2 } })).toEqual(['s2e5', undefined]);
  });

  test('plays an item without episodes itself', () => {
    expect(played(`${url}/2/5`, {}, { id: '77' })).toEqual(['77', undefined]);
    expect(played('tavorin://play/epg-cu/asset/42/EPG', {}, { id: '42' })).toEqual(['42', undefined]);
  });
});

describe('a play link of a rental', () => {
  const film = { id: 'film', vod_type: 'TVOD' };
  const stream = { type: 'episode', item_type: 'VOD', playback_urls: [{ url: 'https://cdn/free.mpd' }] };
  const free = { id: 'free', season_no: 1, episode_no: 1, vod_type: 'SVOD', ...stream };
  const rented = { id: 'rented', season_no: 1, episode_no: 2, vod_type: 'TVOD' };
  const series = { id: '77', seasons: [{ seasonNumber: 1, episodes: [free, rented] }] };
  const nowMs = Date.parse('2026-03-02');

  test.each([
    ['vod/asset/film', film, [{ assetId: 'other' }], 'its page'],
    ['vod/asset/film/1/1', film, [], 'its page'],
    ['vod/asset/film', film, [{ assetId: 'film', expires: '2026-03-01' }], 'its page'],
    ['vod/asset/film', film, [{ assetId: 'film', expires: '2026-03-03' }], 'film'],
    ['vod/series/77/1/2', series, [], 'its page'],
    ['vod/series/77/1/2', series, [{ assetId: 'rented' }], 'rented'],
    ['vod/series/77', series, [], 'free'],
    ['vod/episode/77', { ...rented, seasons: series.seasons }, [], 'its page'],
  ])('%#: %s', (path, details, purchases, opened) => {
    const link = parseDeeplink(`tavorin://play/${path}`);
    const page = { do: 'openTab', params: { params: { screen: SCREEN.DETAILS, params: { item: { id: link.id } } } } };
    expect(followDetails(link, details, aContext(), { purchases, nowMs })).toMatchObject(
      opened === 'its page'
        ? [{ do: 'resetPresentation' }, page]
        : [{ do: 'play', config: { videoItem: { id: opened } } }],
    );
  });

  test('needs the purchases, even if only one episode is a rental, and no other link waits for them', () => {
    expect([film, series, free].map(hasRentals)).toEqual([true, true, false]);
  });
});
