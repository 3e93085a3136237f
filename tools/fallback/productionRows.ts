import type { Row, Tile } from './plan';
import { type PageDraft, pageDrafts, type Theme } from './productionPages';
import { medialist } from './sources';
import {
  catchupDay,
  catchupLists,
  channels,
  competitions,
  continueWatching,
  favourites,
  films,
  genreLists,
  interleave,
  listRow,
  nowOnTv,
  partnerFilms,
  partnerSeries,
  purchases,
  type Subject,
  searchRow,
  series,
  seriesGenreLists,
  sportNews,
  television,
} from './subjects';

const titlesWith = (prefix: string) => pageDrafts.flatMap(({ title }) => (title?.startsWith(prefix) ? [title] : []));

const rentals: Subject[] = [
  'TVOD_MOST_VIEWED',
  'RENTAL_SALE_COLLECTION_PAGE_V2',
  ...titlesWith('RENTAL_GENRE_PAGE_'),
  'SUMMER_SALE_SFA_24.1',
  'TVOD_SPAGHETTI_WESTERN',
  'FAST_AND_FURIOS_V2',
  'PLANETOFTHE APES_TVOD',
  'HOME_ALONE_TVOD',
  'Three Acts of Hangover',
  'SUPERMANx5',
  'OUR_OSCARS_PICKS_2023',
  'HIGHLY_RATED_IMDB_MOVIES',
  'KIDS_MOVIES_SVOD',
  'BACK_TO_THE_80s',
  '90s_CLASSICS',
].map((title) => [title, 'RENTALS']);

const kidsRows: Subject[] = [
  ['NEW_CONTENT_KIDS_MODE_NO_DK', 'KIDS'],
  ['KIDS_MOVIES_SVOD', 'KIDS_FILMS'],
  ['VOD_BARNASSERIER', 'KIDS'],
  ...titlesWith('SUBPAGE_KIDS_MODE_').map((title): Subject => [title, 'KIDS']),
];

const sports: Subject[] = titlesWith('SUBPAGE_SPORT_').map((title) => [title, 'SPORT_ON_AIR']);
const winterSports: Subject[] = titlesWith('MILANO_CORTINA_SUBPAGE_').map((title) => [title, 'SPORT_ON_AIR']);

const allFilms = [...films, ...partnerFilms];
const allSeries = [...series, ...partnerSeries];

const choices: Record<Exclude<Theme, 'myContent' | 'channel' | 'search'>, readonly Subject[]> = {
  home: interleave(allFilms, allSeries, television.slice(0, 12)),
  mixed: interleave(films, series),
  films: allFilms,
  series: allSeries,
  television,
  catchup: television,
  sport: [...sportNews, ...sports, ...winterSports],
  winter: winterSports,
  rental: rentals,
  kids: kidsRows,
  kidsCharacter: kidsRows,
};

/**
 * Each of these rows has cards that link to the pages of one family. A family consists of the pages whose titles begin
 * with `prefix`, for example the pages of all film genres.
 */
const linkRows: readonly { prefix: string; title: string; template: string }[] = [
  { prefix: 'PARTNER_PAGE_', title: 'MODULE_COLLECTION_ALL', template: 'banner_s' },
  { prefix: 'MOVIE_GENRE_PAGE_', title: 'MODULE_COLLECTION_ALL', template: 'button' },
  { prefix: 'SERIES_GENRE_PAGE_', title: 'MODULE_COLLECTION_ALL', template: 'button' },
  { prefix: 'RENTAL_GENRE_PAGE_', title: 'MODULE_COLLECTION_ALL', template: 'button' },
  { prefix: 'SUBPAGE_SPORT_', title: 'GENRE_STRIPE_SPORT_FI_BANNER_M', template: '1x1_rounded' },
  { prefix: 'MILANO_CORTINA_SUBPAGE_', title: 'MILANO_CORTINA_COLLECTION_PAGE', template: '1x1_squared' },
  { prefix: 'SUBPAGE_KIDS_MODE_', title: 'KIDS_MODE_ENTRY_CARD', template: '1x1_rounded' },
  { prefix: 'SUBPAGE_CU_', title: 'MODULE_COLLECTION_ALL', template: 'button' },
];

/** The family of pages to which a main page links, by the page's name. All other pages link to their own family. */
const familyOfPage: Record<string, string> = {
  MODULE_MAIN_MENU_HOME: 'PARTNER_PAGE_',
  MODULE_MAIN_MENU_FILM_SERIES: 'MOVIE_GENRE_PAGE_',
  MODULE_MAIN_MENU_MOVIES: 'MOVIE_GENRE_PAGE_',
  MODULE_MAIN_MENU_SERIES: 'SERIES_GENRE_PAGE_',
  MODULE_MAIN_MENU_TV_HUB: 'SUBPAGE_CU_',
  MODULE_MAIN_MENU_SPORT: 'SUBPAGE_SPORT_',
  MODULE_MAIN_MENU_HOME_KIDS: 'SUBPAGE_KIDS_MODE_',
  SUBPAGE_KIDS_AREA: 'SUBPAGE_KIDS_MODE_',
  SUBPAGE_RENTAL_STORE: 'RENTAL_GENRE_PAGE_',
  MILANO_CORTINA_COLLECTION_PAGE: 'MILANO_CORTINA_SUBPAGE_',
};

function linkRow(page: string): Row[] {
  const family = linkRows.find(({ prefix }) => prefix === familyOfPage[page] || page.startsWith(prefix));
  if (!family) return [];
  const tiles: Tile[] = titlesWith(family.prefix)
    .filter((title) => title !== page)
    .map((title) => ({ title, page: title }));
  return [{ name: `${page} / links`, title: family.title, template: family.template, tiles }];
}

const gallery = (page: string): Row => ({
  name: `${page} / gallery`,
  template: 'gallery',
  sources: [medialist('SPOTLIGHT', 8)],
  autoScroll: 6000,
});

/**
 * Returns the subjects that the page's name stands for, such as a genre, or a sport and its competitions. They become
 * the first rows.
 */
function ownSubject({ name, title, theme }: PageDraft): Subject[] {
  const [, family = '', word = ''] = /^(.+_(?:PAGE|CU|SPORT|SUBPAGE|MODE))_(.+)$/.exec(title ?? '') ?? [];
  if (theme === 'kidsCharacter') return [[name, 'KIDS']];
  const lists: Record<string, string | undefined> = {
    MOVIE_GENRE_PAGE: genreLists[word],
    SERIES_GENRE_PAGE: seriesGenreLists[word],
    RENTAL_GENRE_PAGE: 'RENTALS',
    SUBPAGE_CU: catchupLists[word] ?? 'CATCHUP_SERIES',
    SUBPAGE_SPORT: 'SPORT_ON_AIR',
    MILANO_CORTINA_SUBPAGE: 'SPORT_ON_AIR',
  };
  const list = lists[family];
  return title && list ? [[title, list], ...(competitions[word] ?? [])] : [];
}

/** Returns the rows that are always at the top of this page. */
function openingRows({ name }: PageDraft): Row[] {
  switch (name) {
    case 'MODULE_MAIN_MENU_HOME':
      return [nowOnTv(name), channels(name), gallery(name), continueWatching(name)];
    case 'MODULE_MAIN_MENU_CATCHUP':
      return [
        {
          name: `${name} / channels`,
          title: 'MODULE_MAIN_MENU_CATCHUP',
          template: '16x9_s',
          type: 'collection',
          sources: [{ group: 'TV', method: 'channelswithcatchup', query: { catchup: 'true' }, size: 60 }],
        },
      ];
    default:
      return [];
  }
}

/** Returns `count` rows for a page. Their titles differ from those in `present`, the rows that the page already has. */
export function rowsOfTheme(page: PageDraft, count: number, present: readonly Row[]): Row[] {
  const { name, theme } = page;
  switch (theme) {
    case 'myContent':
      return [
        continueWatching(name),
        favourites(name, 'SCREEN_FAVORITES_STRIPE_SERIES', 'series'),
        favourites(name, 'SCREEN_FAVORITES_STRIPE_PROGRAMS', 'asset'),
        favourites(name, 'SCREEN_FAVORITE_STRIPE_CHANNELS', 'channel'),
        purchases(name),
      ];
    case 'channel':
      return Array.from({ length: count }, (_, daysAgo) => catchupDay(name, daysAgo));
    case 'search':
      return [
        searchRow(name, 'SCREEN_SEARCH_STRIPE_CHANNELS', '16x9_s', 'CHANNEL'),
        searchRow(name, 'SCREEN_SEARCH_STRIPE_SERIES', '16x9_m', 'SERIES'),
        searchRow(name, 'SCREEN_SEARCH_STRIPE_MOVIES', '2x3', 'MOVIE'),
        searchRow(name, 'SCREEN_SEARCH_STRIPE_ALL', '16x9_m'),
      ];
    default: {
      const taken = new Set(present.map(({ title }) => title));
      const subjects = new Map([...ownSubject(page), ...choices[theme]].filter(([title]) => !taken.has(title)));
      const opening = openingRows(page);
      const links = count > 1 ? linkRow(name).filter(({ title }) => !taken.has(title)) : [];
      const lists = [...subjects].map((subject, index) => listRow(name, subject, index));
      return [...opening, ...lists.slice(0, 1), ...links, ...lists.slice(1)].slice(0, count);
    }
  }
}
