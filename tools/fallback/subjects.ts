import type { Source } from '../../demo/configuration/rows';
import type { Row } from './plan';
import { catchupOf, favouriteList, medialist, onNow, searchList } from './sources';

/**
 * The subject of a row: its title, and the list that it shows. The title is a key of the built-in dictionaries or an
 * editor's plain text.
 */
export type Subject = readonly [title: string, list: string];

export const films: readonly Subject[] = [
  ['VOD_POPULAREFILMER', 'FILMS_POPULAR'],
  ['PAGE_MOVIES', 'FILMS_NEW'],
  ['MOVIES_FOR_YOU', 'FILMS_ALL'],
  ['ACTION_MOVIES_SVOD', 'FILMS_ACTION'],
  ['COMEDY_MOVIES_SVOD', 'FILMS_COMEDY'],
  ['DRAMA_SVOD', 'FILMS_DRAMA'],
  ['HORROR_MOVIES_SVOD', 'FILMS_THRILLER'],
  ['DOCUMENTARY_MOVIES_SVOD', 'FILMS_DOCUMENTARY'],
  ['KIDS_MOVIES_SVOD', 'KIDS_FILMS'],
  ['HIGHLY_RATED_IMDB_MOVIES', 'FILMS_POPULAR'],
  ['OUR_OSCARS_PICKS_2023', 'FILMS_DRAMA'],
  ['Life becomes brighter with a good laugh', 'FILMS_COMEDY'],
  ['90s_CLASSICS', 'FILMS_ROMANCE'],
  ['BACK_TO_THE_80s', 'FILMS_SCIFI'],
  ['French film festival at home', 'FILMS_ROMANCE'],
  ['MOVIE_GENRE_PAGE_NORDIC', 'FILMS_THRILLER'],
  ['TVOD_MOST_VIEWED', 'RENTALS'],
];

export const partnerFilms: readonly Subject[] = [
  ['HBO_MOVIES', 'FILMS_DRAMA'],
  ['SKYSHOWTIME_MOVIES', 'FILMS_ACTION'],
  ['CMORE_MOVIES', 'FILMS_THRILLER'],
  ['V_FILM_MOVIES_SVOD', 'FILMS_NEW'],
  ['TV2_PLAY_FILMER', 'FILMS_COMEDY'],
  ['Apple TV Movies', 'FILMS_SCIFI'],
];

export const series: readonly Subject[] = [
  ['POPULAR_SERIES_NO_DK', 'SERIES_POPULAR'],
  ['NEWEST_EPISODES_SERIES_SVOD', 'SERIES_NEW'],
  ['SERIES_FOR_YOU', 'SERIES_ALL'],
  ['NORDIC_SERIES', 'SERIES_THRILLER'],
  ['COMEDY_SERIES', 'SERIES_COMEDY'],
  ['DRAMA_SERIES_MOST_RECENT', 'SERIES_DRAMA'],
  ['BINGEWORTHY_SERIES', 'SERIES_POPULAR'],
  ['CRITICALLY_ACCLAIMED_SERIES', 'SERIES_DRAMA'],
  ['VOD_SERIERIFOKUS', 'SERIES_NEW'],
  ['VOD_BARNASSERIER', 'KIDS'],
  ['BINGE_SUMMER_SERIES', 'SERIES_COMEDY'],
  ['EASTER_CRIME_2025', 'SERIES_THRILLER'],
  ['Emmy_nominations_2014', 'SERIES_DRAMA'],
  ['SERIES_GENRE_PAGE_REALITY', 'CATCHUP_SERIES'],
  ['SERIES_GENRE_PAGE_DOCUMENTARY', 'CATCHUP_NATURE'],
];

export const partnerSeries: readonly Subject[] = [
  ['HBO_SERIES', 'SERIES_DRAMA'],
  ['HBO_CLASSICS', 'SERIES_POPULAR'],
  ['SKYSHOWTIME_SERIES', 'SERIES_THRILLER'],
  ['BBC_SERIES_SVOD', 'SERIES_DRAMA'],
  ['CMORE_SERIES', 'SERIES_THRILLER'],
  ['TV2_PLAY_SERIER', 'SERIES_COMEDY'],
  ['VIAPLAY_ORIGINALS', 'SERIES_NEW'],
  ['Apple TV Series', 'SERIES_ALL'],
  ['LOVE_NATURE_SVOD', 'CATCHUP_NATURE'],
  ['SKYSHOWTIME_SERIES_TOP_VIEWED_TOP_X', 'TOP_TEN'],
];

export const television: readonly Subject[] = [
  ['CU_HIGHLIGHTSCUSE', 'CATCHUP_SERIES'],
  ['HOME_STRIPE_CATCHUPS_FROM_TODAY', 'CATCHUP_NEWS'],
  ['HOME_STRIPE_MOST_WATCHED_CATCHUPS_LAST_DAY', 'CATCHUP_SERIES'],
  ['HOME_STRIPE_MOST_WATCHED_CATCHUPS_LAST_WEEK', 'CATCHUP_NATURE'],
  ['SEARCH_LIVE_ALL_SPORTS', 'SPORT_ON_AIR'],
  ['CU_NEWS_ON_TEST_PAGE', 'CATCHUP_NEWS'],
  ['NEW_EPISODES_CU_SE_NEW_SHOWTYPE_HP', 'CATCHUP_SERIES'],
  ['DOCUMENTARY_CU', 'CATCHUP_NATURE'],
  ['COMEDY_CU', 'CATCHUP_SERIES'],
  ['HOUSING_AND_RENOVATION_CU', 'CATCHUP_NATURE'],
  ['SVT_local_news', 'CATCHUP_NEWS'],
  ['RECOMMENDED_CU_NO', 'CATCHUP_SERIES'],
  ['SUBPAGE_CU_ENTERTAINMENT', 'CATCHUP_SERIES'],
  ['SUBPAGE_CU_LIFESTYLE', 'CATCHUP_NATURE'],
  ['SUBPAGE_CU_FOOD', 'CATCHUP_NATURE'],
  ['SUBPAGE_CU_MUSIC', 'CATCHUP_SERIES'],
  ['SUBPAGE_CU_KIDS', 'KIDS'],
  ['SUBPAGE_CU_REALITY', 'CATCHUP_SERIES'],
  ['SUBPAGE_CU_NATURE', 'CATCHUP_NATURE'],
  ['SUBPAGE_CU_INSPIRATIONAL', 'CATCHUP_NATURE'],
];

const onAir = (titles: readonly string[]): Subject[] => titles.map((title) => [title, 'SPORT_ON_AIR']);

export const sportNews: readonly Subject[] = onAir([
  'SEARCH_LIVE_ALL_SPORTS',
  'CU_HIGHLIGHTSCUSE',
  'HOME_STRIPE_CATCHUPS_FROM_TODAY',
  'HOME_STRIPE_MOST_WATCHED_CATCHUPS_LAST_DAY',
  'HOME_STRIPE_MOST_WATCHED_CATCHUPS_LAST_WEEK',
  'RECOMMENDED_CU_NO',
]);

/** These titles are plain texts, because competitions have the same name in every language. */
export const competitions: Record<string, readonly Subject[]> = {
  SOCCER: onAir([
    'Eliteserien',
    'Allsvenskan',
    'Superligaen',
    'Veikkausliiga',
    'Toppserien',
    'Damallsvenskan',
    'Premier League',
    'Championship',
    'La Liga',
    'Bundesliga',
    'Serie A',
    'Ligue 1',
    'Eredivisie',
    'Champions League',
    'Europa League',
    'Conference League',
    'Nations League',
    'FA Cup',
    'Copa del Rey',
    'DFB-Pokal',
  ]),
  HOCKEY: onAir(['EliteHockey Ligaen', 'SHL', 'HockeyAllsvenskan', 'Liiga', 'Metal Ligaen', 'NHL', 'SDHL', 'CHL']),
  MOTORSPORT: onAir(['Formula 1', 'Formula E', 'MotoGP', 'WRC', 'IndyCar']),
};

/** The list in the first row of each genre's page. */
export const genreLists: Record<string, string> = {
  ACTION: 'FILMS_ACTION',
  ADVENTURE: 'FILMS_ACTION',
  COMEDY: 'FILMS_COMEDY',
  DOCUMENTARY: 'FILMS_DOCUMENTARY',
  DRAMA: 'FILMS_DRAMA',
  HORROR: 'FILMS_THRILLER',
  KIDS: 'KIDS_FILMS',
  NORDIC: 'FILMS_THRILLER',
  'SCI-FI': 'FILMS_SCIFI',
  THRILLER: 'FILMS_THRILLER',
  WESTERN: 'FILMS_ACTION',
};

export const seriesGenreLists: Record<string, string> = {
  ACTION: 'SERIES_THRILLER',
  COMEDY: 'SERIES_COMEDY',
  DOCUMENTARY: 'CATCHUP_NATURE',
  DRAMA: 'SERIES_DRAMA',
  KIDS: 'KIDS',
  REALITY: 'CATCHUP_SERIES',
  REALITY_NORWAY: 'CATCHUP_SERIES',
};

export const catchupLists: Record<string, string> = { NEWS: 'CATCHUP_NEWS', KIDS: 'KIDS', MOVIES: 'FILMS_NEW' };

/** Takes one subject from each list in turn, so that neighbouring rows differ. */
export function interleave(...lists: readonly (readonly Subject[])[]): Subject[] {
  const longest = Math.max(...lists.map((list) => list.length));
  return Array.from({ length: longest }, (_, index) => lists.flatMap((list) => list.slice(index, index + 1))).flat();
}

const filmTemplates = ['2x3', '16x9_m', '2x3', 'banner_l', '2x3', '16x9_m', '2x3', 'banner_m'];
const wideTemplates = ['16x9_m', '16x9_m', '16x9_s', 'banner_l', '16x9_m', 'banner_m', '16x9_m', '16x9_s'];

/**
 * Returns a row with a single list. `position` is the row's place on the page. It determines the size of the row's
 * cards.
 */
export function listRow(page: string, [title, list]: Subject, position: number): Row {
  const templates = /^(FILMS|KIDS_FILMS|RENTALS)/.test(list) ? filmTemplates : wideTemplates;
  return {
    name: `${page} / ${title}`,
    title,
    template: templates[position % templates.length]!,
    sources: [medialist(list, list === 'TOP_TEN' ? 10 : 50)],
    ...(list === 'TOP_TEN' ? { topTen: true } : { autoCollection: true }),
  };
}

const allChannels: Source = { group: 'Tv', method: 'allchannels', size: 60 };

export const nowOnTv = (page: string): Row => ({
  name: `${page} / now`,
  title: 'HOME_STRIPE_NOW_ON_TV',
  template: '16x9_m',
  sources: [onNow],
  autoCollection: true,
});

export const channels = (page: string): Row => ({
  name: `${page} / channels`,
  title: 'HOME_STRIPE_CHANNELS',
  template: '16x9_s',
  sources: [allChannels],
  autoCollection: true,
});

export const continueWatching = (page: string): Row => ({
  name: `${page} / continue`,
  title: 'HOME_STRIPE_RECENTLY_WATCHED',
  template: '16x9_m',
  sources: [{ group: 'Mixed', method: 'continue_watching', size: 30 }],
  autoCollection: true,
  condition: 'signedIn',
});

export const purchases = (page: string): Row => ({
  name: `${page} / purchases`,
  title: 'STRIPE_MY_PURCHASES_TITLE',
  template: '2x3',
  sources: [{ group: 'Vod', method: 'purchases_stripe', size: 60 }],
  autoCollection: true,
  condition: 'signedIn',
});

export const favourites = (page: string, title: string, favoriteType: string): Row => ({
  name: `${page} / ${title}`,
  title,
  template: favoriteType === 'channel' ? '16x9_s' : '16x9_m',
  sources: [favouriteList(favoriteType)],
  autoCollection: true,
  condition: 'signedIn',
});

export const searchRow = (page: string, title: string, template: string, contentType?: string): Row => ({
  name: `${page} / ${title}`,
  title,
  template,
  sources: [searchList(contentType)],
  autoCollection: true,
});

const dayTitles = ['DAY_NAME_TODAY', 'DAY_NAME_YESTERDAY'];

/** Returns a row with the programmes of a channel on a past day. */
export const catchupDay = (page: string, daysAgo: number): Row => ({
  name: `${page} / ${daysAgo} days ago`,
  title: dayTitles[daysAgo] ?? `[:today-${daysAgo}d]`,
  template: '16x9_m',
  sources: [catchupOf(daysAgo === 0 ? ':today' : `:today-${daysAgo}d`)],
});
