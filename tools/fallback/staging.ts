import { displayConditions, slugOf } from '../../demo/configuration/commonRecords';
import { pageStyle, standardStyles } from './commonSections';
import type { DocumentPlan, Page, Row } from './plan';
import { testerRows } from './stagingRows';
import {
  catchupDay,
  channels,
  continueWatching,
  favourites,
  films,
  interleave,
  listRow,
  nowOnTv,
  partnerFilms,
  partnerSeries,
  purchases,
  type Subject,
  searchRow,
  series,
  television,
} from './subjects';

/** Returns the entries of `testerRows` at these positions, counted from 1. */
const tester = (...places: number[]): Row[] => places.map((place) => testerRows[place - 1]!);

const rowsFrom = (page: string, subjects: readonly Subject[], count: number): Row[] =>
  subjects.slice(0, count).map((subject, index) => listRow(page, subject, index));

const [HOME, KIDS_HOME, MOVIES, SERIES, HUB, FAVOURITES, SEARCH, CHANNEL, AMAZON, TV4] = [
  'MODULE_MAIN_MENU_HOME',
  'MODULE_MAIN_MENU_HOME_KIDS',
  'MODULE_MAIN_MENU_MOVIES',
  'MODULE_MAIN_MENU_SERIES',
  'MODULE_MAIN_MENU_TV_HUB',
  'MODULE_MAIN_MENU_FAVOURITES',
  'MODULE_MAIN_MENU_SEARCH',
  '[Channel Detail Page]',
  'PARTNER_PAGE_AMAZON',
  'TV4 Avod Test Page',
] as const;

/** Rows that only the production configuration has. */
const PRODUCTION_TITLES = ['BINGEWORTHY_SERIES', 'BINGE_SUMMER_SERIES'];

const homeSubjects = interleave([...films, ...partnerFilms], [...series, ...partnerSeries], television).filter(
  ([title]) => !PRODUCTION_TITLES.includes(title),
);

/** The rows for normal viewers come first, followed by the testers' rows. */
const homeRows = [
  nowOnTv(HOME),
  channels(HOME),
  continueWatching(HOME),
  ...rowsFrom(HOME, homeSubjects, 45),
  ...tester(1, 4, 5, 7, 9, 11, 12, 14, 15, 16, 18, 19, 22, 23, 27, 28),
  ...tester(29, 30, 34, 35, 36, 37, 39, 40, 42, 44, 48, 50, 53, 55, 56, 57),
];

const kids: readonly Subject[] = [
  ['KIDS_MOVIES_SVOD', 'KIDS_FILMS'],
  ['VOD_BARNASSERIER', 'KIDS'],
  ['NEW_CONTENT_KIDS_MODE_NO_DK', 'KIDS'],
  ['SUBPAGE_CU_KIDS', 'KIDS'],
  ['Valentine kids', 'KIDS_FILMS'],
];

const page = (title: string, rows: readonly Row[] = [], more: Partial<Page> = {}): Page => ({
  name: title,
  title,
  slug: slugOf(title),
  intent: 'BASIC',
  style: 'standard',
  rows,
  ...more,
});

const kidsPage = { style: 'kids', condition: 'kidsAreas' };

const pages: Page[] = [
  page('Warner Bros Content', [...tester(21, 38, 51), ...rowsFrom('Warner Bros Content', films, 4)]),
  page('[TV Series Detail Page]', [...tester(17), ...rowsFrom('[TV Series Detail Page]', series, 1)], {
    intent: 'TV_SERIES_DETAILS',
  }),
  page('[CU Single Asset Detail Page]', tester(17), { intent: 'TV_MOVIE_DETAILS', style: 'acceptance' }),
  page(HUB, [...tester(10, 32, 46), ...rowsFrom(HUB, television, 4)]),
  page('MODULE_MAIN_MENU_EPG', [], { intent: 'EPG', background: 'staging' }),
  page('[DEV] - MULTISOURCES', tester(47), { slug: 'MULTISOURCE' }),
  page(HOME, homeRows, { intent: 'HOME', condition: 'standardProfile' }),
  page('[VOD Series Detail Page]', tester(49), { intent: 'VOD_SERIES_DETAILS' }),
  page('[VOD Single Asset Detail Page]', [...tester(49), ...rowsFrom('[VOD Single Asset Detail Page]', films, 3)], {
    intent: 'VOD_MOVIE_DETAILS',
  }),
  page(MOVIES, [...rowsFrom(MOVIES, films, 9), ...tester(3, 41, 54)], { style: 'movies' }),
  page(
    FAVOURITES,
    [...tester(8, 52), favourites(FAVOURITES, 'SCREEN_FAVORITES_STRIPE_PROGRAMS', 'asset'), purchases(FAVOURITES)],
    { intent: 'FAVOURITES', condition: 'signedIn' },
  ),
  page('QA Mobile test', [...tester(48), ...homeRows.slice(0, 10)], { slug: 'QA-Manual-test1', style: 'acceptance' }),
  page('Earth_collection', [], { style: undefined }),
  page('HOME_STRIPE_CHANNELS', [channels('HOME_STRIPE_CHANNELS')], { background: 'staging' }),
  page(
    SEARCH,
    [
      searchRow(SEARCH, 'SCREEN_SEARCH_STRIPE_CHANNELS', '16x9_s', 'CHANNEL'),
      ...tester(25),
      searchRow(SEARCH, 'SCREEN_SEARCH_STRIPE_MOVIES', '2x3', 'MOVIE'),
      searchRow(SEARCH, 'SCREEN_SEARCH_STRIPE_ALL', '16x9_m'),
      ...tester(13, 31),
    ],
    { intent: 'SEARCH' },
  ),
  page(SERIES, rowsFrom(SERIES, series, 4)),
  page('[Generic collection]', [], { intent: 'AUTO_COLLECTION', style: 'collection' }),
  page('VIAPLAY_SERIES_PAGE'),
  page('VIAPLAY_MOVIES_PAGE', tester(33)),
  page('PARTNER_PAGE_BBC', [], { background: 'staging' }),
  page(
    CHANNEL,
    [
      catchupDay(CHANNEL, 0),
      ...tester(2),
      catchupDay(CHANNEL, 2),
      ...tester(54),
      ...[4, 5, 6].map((daysAgo) => catchupDay(CHANNEL, daysAgo)),
    ],
    { intent: 'CHANNEL_DETAILS' },
  ),
  page('[Sign Up Page]', [], { intent: 'SIGNUP' }),
  page('[VOD Player Page]', [], { intent: 'VOD_PLAYER' }),
  page('Long list comedy movies'),
  page('Second level navigation page'),
  page(AMAZON, [...tester(41), ...homeRows.slice(10, 18), ...rowsFrom(AMAZON, partnerFilms, 2)]),
  page('[DEV] - Live TV Preview', tester(24), { slug: 'DEV---Live-TV-in-Gallery' }),
  page(TV4, [...tester(6, 20, 43), ...homeRows.slice(9, 10), ...homeRows.slice(18, 22)], { style: 'tv4' }),
  page('COMEDY_BUTTON_TEST', [...tester(48), ...homeRows.slice(3, 5)]),
  page('ACTION_MOVIES_PAGE', tester(26)),
  page(KIDS_HOME, [...rowsFrom(KIDS_HOME, kids, 5), ...tester(7, 45)], {
    intent: 'HOME',
    style: 'kids',
    condition: 'kidsProfile',
  }),
  page('MODULE_MAIN_MENU_SERIES_KIDS', rowsFrom('MODULE_MAIN_MENU_SERIES_KIDS', kids.slice(1), 1), kidsPage),
  page('MODULE_MAIN_MENU_MOVIES_KIDS', rowsFrom('MODULE_MAIN_MENU_MOVIES_KIDS', kids, 1), kidsPage),
  page('SEARCH_RECOMMENDATIONS', [...homeRows.slice(5, 8), ...tester(7)], { intent: 'SEARCH_LANDING' }),
];

const otherRows = [...new Set(pages.flatMap(({ rows }) => rows))].filter((row) => !testerRows.includes(row));

export const stagingPlan: DocumentPlan = {
  groupName: 'ALL PLATFORMS Staging Fallback',
  projectName: 'Tavorin TV Staging',
  lastUpdate: '2026-02-18T14:20:32',
  pages,
  rowOrder: [...testerRows, ...otherRows],
  styles: {
    ...standardStyles,
    acceptance: pageStyle('Acceptance', { backgroundColor: '#10202B' }),
    movies: pageStyle('Movies', { backgroundColor: '#1B0F18' }),
    collection: pageStyle('Collection', { backgroundColor: '#0B1626' }),
    tv4: pageStyle('TV4', { backgroundColor: '#2B0A0A' }),
  },
  conditions: {
    ...displayConditions,
    guest: { guestMode: { is: true, value: true } },
    kidsAreas: { persona: { is: true, value: 'Kids' } },
    vFilmCountries: { countries: { is: true, value: ['se', 'no', 'dk'] } },
  },
  mainMenus: [
    {
      title: 'Main menu',
      condition: 'standardProfile',
      entries: [
        { page: HOME, icon: 'ico_home' },
        { page: HUB, icon: 'ico_tv' },
        { page: MOVIES, icon: 'ico_movies' },
        { page: SERIES, icon: 'ico_series' },
        { page: FAVOURITES, icon: 'ico_bookmark_solid' },
        { page: SEARCH, icon: '' },
      ],
    },
    {
      title: 'Main menu for kids',
      condition: 'kidsProfile',
      entries: [
        { page: KIDS_HOME, icon: 'ico_home' },
        { page: 'MODULE_MAIN_MENU_SERIES_KIDS', icon: 'ico_series' },
        { page: 'MODULE_MAIN_MENU_MOVIES_KIDS', icon: 'ico_movies' },
        { page: SEARCH, icon: '' },
      ],
    },
  ],
};
