import { slugOf } from '../../demo/configuration/commonRecords';
import type { Source } from '../../demo/configuration/rows';
import type { Row, Tile } from './plan';
import { catchupOf, favouriteList, medialist, onNow, searchList } from './sources';

const linkTo = (...pages: string[]): Tile[] => pages.map((page) => ({ title: page, page }));

const partners = linkTo(
  'Warner Bros Content',
  'VIAPLAY_SERIES_PAGE',
  'VIAPLAY_MOVIES_PAGE',
  'PARTNER_PAGE_BBC',
  'PARTNER_PAGE_AMAZON',
  'TV4 Avod Test Page',
  'Earth_collection',
  'ACTION_MOVIES_PAGE',
  'Long list comedy movies',
  'MODULE_MAIN_MENU_SERIES',
  'MODULE_MAIN_MENU_MOVIES',
);

/**
 * A text with one letter for each option: "c" opens the row as a collection, "t" numbers its cards, "p" shows previews,
 * and "o" marks an older record (see `withoutAlternative`).
 */
type Marks = string;

const entry = (
  title: string | undefined,
  template: string,
  marks: Marks = '',
  content: readonly (Source | Tile)[] = [],
  more: Partial<Row> = {},
): Omit<Row, 'name'> => ({
  title,
  template,
  tiles: content.filter((part): part is Tile => 'page' in part),
  sources: content.filter((part): part is Source => 'method' in part),
  autoCollection: marks.includes('c'),
  topTen: marks.includes('t'),
  preview: marks.includes('p'),
  withoutAlternative: marks.includes('o'),
  ...more,
});

const sport = medialist('SPORT_ON_AIR');

/**
 * The rows for testers. Don't change their order: their ids depend on it, and `staging.ts` refers to the rows by their
 * positions.
 */
const rows = [
  entry('TestBannerflow', 'banner_l', '', partners.slice(0, 3)),
  entry('DAY_NAME_YESTERDAY', '16x9_m', 'o', [catchupOf(':today-1d')]),
  entry('V-Film Movies', '2x3', 'co', [medialist('FILMS_NEW')], { condition: 'vFilmCountries' }),
  entry('Streaming', '1x1_rounded', 'o', partners),
  entry('Test row: large banners', 'banner_l', '', partners.slice(3, 8)),
  entry('TV4_162_CP', '2x3', '', [medialist('CATCHUP_SERIES')]),
  entry('ISKIDPROFILE_TEST_CU', '16x9_s', 't'),
  entry('SCREEN_FAVORITE_STRIPE_CHANNELS', '16x9_s', 'c', [favouriteList('channel')], { condition: 'signedIn' }),
  entry('Test row: posters without items', '2x3'),
  entry('LIVE_LTE_NOW', '16x9_m', 'c', [onNow]),
  entry('Test row: cards without items', '16x9_m'),
  entry(undefined, '16x9_s'),
  entry('SEARCH_LIVE_ALL_SPORTS', '16x9_m', 'c', [sport]),
  entry('Editorial Upsell', 'banner_l', '', partners.slice(1, 3), { condition: 'guest' }),
  entry(undefined, '2x3'),
  entry(undefined, '2x3'),
  entry('Related TV Content', '16x9_m', 'c', [{ group: 'Mixed', method: 'related_content' }]),
  entry('[DEV] - TOP X - 16x9 (S)', '16x9_s', 't', [medialist('TOP_TEN', 10)]),
  entry('Stripe', '16x9_m', '', [medialist('SERIES_ALL')]),
  entry('TV4_DEEPLINK_KIDS', '16x9_m', '', [medialist('KIDS')]),
  entry('Hamna mitt i händelsernas centrum på HBO Max', 'banner_l', 't', [medialist('TOP_TEN', 10)]),
  entry('Sändningar från Eurosport', '16x9_m', 'c', [sport]),
  entry('Test row: small cards without items', '16x9_s'),
  entry('Test row: previews', '16x9_m', 'p', [medialist('FILMS_POPULAR')]),
  entry('SCREEN_SEARCH_STRIPE_SERIES', '16x9_m', 'c', [searchList('SERIES')]),
  entry('action', '16x9_m', 'o', [medialist('FILMS_ACTION')], { type: 'collection' }),
  entry('Test', '16x9_m'),
  entry('Testt', 'button', '', linkTo('ACTION_MOVIES_PAGE', 'COMEDY_BUTTON_TEST')),
  entry('VOD_EPISODES_TEST', '16x9_m', 't', [medialist('SERIES_NEW', 10)]),
  entry('Test row: links and a list', '16x9_m', '', [...partners.slice(0, 2), medialist('SERIES_POPULAR')]),
  entry('LIVE_LTE_NOW', '16x9_m', 'c', [onNow]),
  entry('LTE_LIVE_RIGHT_NOW', '16x9_m', 'c', [onNow]),
  entry('VIAPLAY_MOVIES_COLLECTION', '2x3', 'o', [medialist('FILMS_ALL', 100)], { type: 'collection' }),
  entry('MODULE_STRIPE_MOBILE_EDITORIALS_TEST', '1x1_squared', '', [], { invisible: true }),
  entry('Kommande höjdpunkter', 'banner_l', '', [sport]),
  entry(undefined, '16x9_m', '', [medialist('FILMS_ROMANCE')]),
  entry('TEST APPLE MOBILE', 'banner_s', '', partners.slice(5, 10)),
  entry('WBD_LONG_LIST', '2x3', 'c', [medialist('FILMS_ALL', 100)]),
  entry('Banner M mobile', 'banner_m', '', partners.slice(2, 6)),
  entry('Sporter', '1x1_rounded', 'o', linkTo('QA Mobile test', 'MODULE_MAIN_MENU_TV_HUB')),
  entry('PRIME_LONGLIST', '2x3', 'c', [medialist('FILMS_ALL', 100)]),
  entry('TV2 Top Viewed', '2x3', 'ct', [medialist('TOP_TEN', 10)]),
  entry('TV4_DEEPLINK_EPISODES', '16x9_m', 't', [medialist('SERIES_NEW', 10)]),
  entry('Banner Dynamic', 'banner_s', '', [medialist('SERIES_DRAMA')]),
  entry('ISKIDPROFILE_TEST_LIVE', '16x9_m', 't'),
  entry('TV2', '1x1_rounded', 'o', partners.slice(0, 4)),
  entry('Multiple sources', '16x9_m', '', [medialist('FILMS_THRILLER', 10), medialist('SERIES_THRILLER', 10), sport]),
  entry('LIVE_LTE_FUTURE', '16x9_m', 'c', [sport], { slug: 'SEARCHLIVELTEALLSPORTS' }),
  entry('COLLAB_SIMILAR_VOD_TST', '2x3', 'c', [{ group: 'Mixed', method: 'related_content' }]),
  entry('Test row: ten best films', '16x9_m', 't', [medialist('FILMS_POPULAR', 10)]),
  entry(undefined, 'banner_xxl', '', [medialist('SPOTLIGHT', 8)]),
  entry('SCREEN_FAVORITES_STRIPE_SERIES', '16x9_m', 'cp', [favouriteList('series')], { condition: 'signedIn' }),
  entry('M', '16x9_s', '', [medialist('FILMS_COMEDY')]),
  entry('[:today-3d]', '16x9_m', 'o', [catchupOf(':today-3d')]),
  entry('L', 'banner_l', '', partners.slice(0, 5)),
  entry('Test row: ten best series', '16x9_m', 't', [medialist('SERIES_POPULAR', 10)]),
  entry('Test row: medium banners', 'banner_m', '', partners.slice(4, 8)),
];

export const testerRows: readonly Row[] = rows.map((row, index) => ({
  ...row,
  name: `${index + 1} ${slugOf(row.title ?? row.template)}`,
}));
