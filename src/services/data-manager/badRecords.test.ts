import type { DataSource } from 'src/config/types';
import { API_CONFIG } from 'src/environments/apiConfig';
import { type BackEndSession, bindSession } from 'src/services/http/session';
import { getStreamBookmarkRequest } from './bookmarks';
import { getConsentsRequest } from './consents';
import { getDetailsData, getNextEpisodeData, getRelatedContentData } from './details';
import { getFavoritesData } from './favorites';
import { getEpgData } from './guide';
import { getMonitoringSystemsRequest } from './monitoringSystems';
import { getGalleryData, getStripeData } from './pages';
import { getContentProvidersRequest, getPartnerStatusRequest } from './partners';
import { getProfilesRequest } from './profiles';
import { getEntitlementsRequest, getTavorinOffers } from './purchases';
import { getSegmentationConfig } from './segments';

bindSession({ getRoutes: () => API_CONFIG('PROD').routes, getViewer: () => 'a viewer' } as BackEndSession);

const stream = { url: 'https://s/1', drmType: 'none', streamType: 'DASH', streamId: 's', availableFrom: 1 };
const program = {
  airingId: 'p1',
  assetId: 'p1',
  itemType: 'EPG',
  type: 'program',
  title: 'News',
  seriesId: 's1',
  seasonNumber: 1,
  episodeNumber: 2,
  longSynopsis: 'What happened.',
  shortSynopsis: 'Today.',
  imageUrl: 'https://p/1',
  imageUrlTemplate: 'https://p/1?{width}',
  genres: ['news', 'sport'],
  actors: [{ name: 'Ann' }, { name: 'Jon' }],
  directors: [{ name: 'Eva' }],
  duration: 30,
  startTimeMillis: 1_000,
  endTimeMillis: 2_000,
  parentalRating: 7,
  favoritable: true,
  stream,
  catchupInstance: { url: 'https://c/1', activateTs: 1 },
  channelId: 'c1',
  deepLink: { url: 'app://1' },
};
const film = { ...program, itemType: 'VOD', type: 'movie' };
const channel = { id: 'c1', name: 'One', position: 1, logoUrl: 'https://l/1', streamUrl: 'https://s/1', hasEpg: true };

const source = (Service: string, method: string): DataSource => ({
  Service,
  request: { method },
  params: { filter: ['id[1]'] },
});
const row = source('Mixed', 'medialist');
const series = source('Mixed', 'series_details');
const favorites = source('Favorites', 'all_favorites');
const user = { url: 'https://back.end/v1', accessToken: 't', language: 'no', country: 'no', entitlementTag: '' };

/** A valid response of each kind, and the function that requests it. */
const responses: [name: string, response: object, request: () => Promise<unknown>][] = [
  ['programmes', { items: [program, program] }, () => getStripeData({ dataSource: row })],
  ['films', { items: [film, film] }, () => getStripeData({ dataSource: row })],
  ['a gallery', { items: [film, program] }, () => getGalleryData({ dataSource: row })],
  ['channels', { channels: [channel, channel] }, () => getStripeData({ dataSource: source('Tv', 'allchannels') })],
  [
    'current programmes',
    { items: [1, 2].map(() => ({ channelId: 'c1', now: program, next: program })), nextUpdateTime: 5_000 },
    () => getStripeData({ dataSource: source('Tv', 'nowandnext') }),
  ],
  ['the guide', { items: [program, program] }, () => getEpgData({ dataSource: source('Tv', 'epg_list') })],
  ['a film’s details', film, () => getDetailsData({ dataSource: series, type: 'other' })],
  [
    'a series',
    { ...program, id: 's1', seasons: [1, 2].map((number) => ({ number, episodes: [film] })) },
    () => getDetailsData({ dataSource: series, type: 'series' }),
  ],
  [
    'an episode’s series',
    { ...program, id: 's1', seasons: [1, 2].map((number) => ({ number, episodes: [film] })) },
    () => getDetailsData({ dataSource: series, type: 'episode' }),
  ],
  ['the next episode', { item: film }, () => getNextEpisodeData({ dataSource: source('Tv', 'binge_watching_next') })],
  [
    'related titles',
    { items: [film, film] },
    () => getRelatedContentData({ dataSource: row, itemId: '1', itemType: 'asset' }),
  ],
  ['favourites', { assetIds: ['a', 'b'], channelIds: ['c'] }, () => getFavoritesData({ dataSource: favorites })],
  [
    'offers',
    { offers: [1, 2].map(() => ({ offerId: 'o', type: 'EST', price: 4900, currency: 'NOK' })) },
    () => getTavorinOffers({ dataSource: favorites }),
  ],
  [
    'consents',
    { consents: [1, 2].map(() => ({ id: 'A', value: 'yes', summary: 'News', requestAnswer: true })) },
    () => getConsentsRequest(user),
  ],
  [
    'monitoring systems',
    { systems: [1, 2].map(() => ({ systemName: 'NPAW', enabled: true, attributes: { country: 'no' } })) },
    () => getMonitoringSystemsRequest(user),
  ],
  ['partners', [1, 2].map(() => ({ partnerId: 'p', status: 'ACTIVATED' })), () => getPartnerStatusRequest(user)],
  [
    'content providers',
    [1, 2].map(() => ({ id: 'p', name: 'One', logoUrl: 'https://l/1', showLogo: true })),
    () => getContentProvidersRequest(user.url, ''),
  ],
  [
    'purchases',
    { activeTvods: [1, 2].map(() => ({ assetId: 'a', expires: '2030-01-01', est: true })), entitlementTag: 'tag' },
    () => getEntitlementsRequest(user),
  ],
  [
    'profiles',
    { profiles: [1, 2].map(() => ({ id: 'p', name: 'Eva', kids: false, parentalLevel: 7 })), initialized: true },
    async () => (await getProfilesRequest(user)).data,
  ],
  [
    'bookmarks',
    { items: [1, 2].map(() => ({ assetId: 'a', currentPosition: 5, finished: false })) },
    async () => (await getStreamBookmarkRequest(user)).data,
  ],
  ['segments', { segments: { SUBSCRIBED: ['a', 'b'], CONTENTDOMAIN: ['c'] } }, () => getSegmentationConfig(user)],
];

const WRONG_VALUES = [null, 7, 1e300, 'text', true, [], [null], {}];

type Path = (string | number)[];

function pathsOf(value: unknown, path: Path = []): Path[] {
  if (typeof value !== 'object' || value === null) return [path];
  const within = Object.entries(value).flatMap(([key, one]) =>
    pathsOf(one, [...path, Array.isArray(value) ? Number(key) : key]),
  );
  return path.length ? [path, ...within] : within;
}

function withValue(response: unknown, [key, ...rest]: Path, value: unknown): unknown {
  if (key === undefined) return value;
  const copy = (Array.isArray(response) ? [...response] : { ...(response as object) }) as Record<
    string | number,
    unknown
  >;
  copy[key] = withValue(copy[key], rest, value);
  return copy;
}

/** The back end sends these fields as numbers, texts or flags, and all code that uses them accepts each type. */
const NUMBERS_TEXTS_OR_FLAGS = /rating|year|available|activateTs|date_format|attributes\./i;

/** The paths at which a result has another type than the result of the valid response. */
function misfits(value: unknown, sound: unknown, path = ''): string[] {
  if (value === undefined || sound === undefined || (value === null && path.endsWith('.parentalLevel'))) return [];
  if (Array.isArray(value) && Array.isArray(sound)) return value.flatMap((one) => misfits(one, sound[0], `${path}[]`));
  if (value === null || typeof value !== typeof sound || Array.isArray(value) !== Array.isArray(sound)) {
    return NUMBERS_TEXTS_OR_FLAGS.test(path) && value !== null && typeof value !== 'object' ? [] : [path];
  }
  if (typeof value !== 'object') return Number.isNaN(value) ? [path] : [];
  return Object.entries(value).flatMap(([key, one]) =>
    misfits(one, (sound as Record<string, unknown>)[key], `${path}.${key}`),
  );
}

/** The last entry of the first list in a result. */
const lastEntry = (made: any): unknown =>
  (Array.isArray(made) ? made : (Object.values(made ?? {}).find(Array.isArray) as unknown[] | undefined))?.at(-1);

test.each(responses)(
  'a wrong value anywhere in %s damages only that value or its entry',
  async (_, response, request) => {
    const send = jest.spyOn(globalThis, 'fetch');
    const madeOf = (body: unknown) => {
      send.mockImplementation(async () => new Response(JSON.stringify(body)));
      return request();
    };
    const sound = await madeOf(response);
    expect(lastEntry(sound) ?? sound).toBeTruthy();
    for (const path of pathsOf(response)) {
      const isWithinEntry = path.find((key) => typeof key === 'number') === 0;
      for (const value of WRONG_VALUES) {
        const made = await madeOf(withValue(response, path, value)).catch((error) => {
          if (isWithinEntry) throw error;
        });
        const what = `${path.join('.')}: ${JSON.stringify(value)}`;
        expect([what, misfits(made, sound)]).toEqual([what, []]);
        if (isWithinEntry) expect([what, lastEntry(made)]).toEqual([what, lastEntry(sound)]);
      }
    }
  },
);
