/**
 * The types in this file describe the rows of the demo in a short form. `document.ts` creates the modules, items and
 * data sources of the configuration document from these rows.
 */
export interface Source {
  group: 'Tv' | 'TV' | 'Vod' | 'Mixed' | 'Favorites' | 'Search';
  method: string;
  /** The id of the list, for requests that need one. The client puts it in the place of ":id" in the request's path. */
  id?: string;
  query?: Record<string, string>;
  /** The maximum number of items that the row shows from this source. */
  size?: number;
}

export type Editorial = { title: string; subtitle?: string; picture: string; genre: string; page: string };

export interface Row {
  title?: string;
  template: string;
  type?: 'stripe' | 'collection';
  editorials?: Editorial[];
  source?: Source;
  /** A second source, whose items follow after those of the first. */
  rest?: Source;
  condition?: 'signedIn';
  more?: Record<string, unknown>;
}

const mediaList = (id: string, size = 60): Source => ({ group: 'Mixed', method: 'medialist', id, size });

const row = (title: string, template: string, source: Source, more: Partial<Row> = {}): Row => ({
  title,
  template,
  source,
  more: { autoCollection: true },
  ...more,
});

const search = (contentType?: string): Source => ({
  group: 'Mixed',
  method: 'search',
  size: 60,
  ...(contentType && { query: { contentType } }),
});

const catchupDay = (daysAgo: number): Row => ({
  title: `today-${daysAgo}`,
  template: '16x9_m',
  source: {
    group: 'Tv',
    method: 'catchupxdaysago',
    query: { air_time_start: `:today-${daysAgo}d` },
    size: 100,
  },
});

const genreLinks: Editorial[] = [
  { title: 'MOVIE_GENRE_PAGE_ACTION', picture: 'genre-action', genre: 'Action', page: 'filmsAction' },
  { title: 'MOVIE_GENRE_PAGE_COMEDY', picture: 'genre-comedy', genre: 'Comedy', page: 'filmsComedy' },
  { title: 'MOVIE_GENRE_PAGE_DRAMA', picture: 'genre-drama', genre: 'Drama', page: 'filmsDrama' },
  {
    title: 'MOVIE_GENRE_PAGE_DOCUMENTARY',
    picture: 'genre-documentary',
    genre: 'Documentary',
    page: 'filmsDocumentary',
  },
];

export const rows: Record<string, Row> = {
  homeGallery: {
    template: 'gallery',
    editorials: [
      {
        title: 'Nordnatt',
        subtitle: 'DEMO_GALLERY_HINT',
        picture: 'gallery-nights',
        genre: 'Thriller',
        page: 'series',
      },
    ],
    source: mediaList('SPOTLIGHT', 8),
    more: { autoScroll: 6000 },
  },
  continueWatching: row(
    'DEMO_CONTINUE_WATCHING',
    '16x9_m',
    { group: 'Mixed', method: 'continue_watching', size: 30 },
    { condition: 'signedIn' },
  ),
  topTen: row('DEMO_TOP_TEN', '2x3', mediaList('TOP_TEN', 10), { more: { topTen: true } }),
  onNow: row('DEMO_ON_NOW', '16x9_m', { group: 'Tv', method: 'nowandnext', size: 60 }),
  channels: row('DEMO_CHANNELS', '16x9_s', { group: 'Tv', method: 'allchannels', size: 60 }),
  popularFilms: row('DEMO_POPULAR_FILMS', '2x3', mediaList('FILMS_POPULAR')),
  newFilms: row('DEMO_NEW_FILMS', 'banner_l', mediaList('FILMS_NEW')),
  thrillers: row('DEMO_THRILLERS', '16x9_m', mediaList('FILMS_THRILLER')),
  picks: {
    title: 'DEMO_PICKS',
    template: '16x9_m',
    editorials: genreLinks.slice(2),
    source: mediaList('FILMS_SCIFI', 17),
    rest: mediaList('SERIES_NEW', 20),
  },
  dramas: row('DEMO_DRAMAS', '2x3', mediaList('FILMS_DRAMA')),
  comedies: row('DEMO_COMEDIES', '16x9_m', mediaList('FILMS_COMEDY')),
  action: row('DEMO_ACTION', '2x3', mediaList('FILMS_ACTION')),
  romance: row('DEMO_ROMANCE', '16x9_m', mediaList('FILMS_ROMANCE')),
  scienceFiction: row('DEMO_SCIFI', 'banner_m', mediaList('FILMS_SCIFI')),
  documentaries: row('DEMO_DOCUMENTARIES', '16x9_m', mediaList('FILMS_DOCUMENTARY')),
  rentals: row('DEMO_RENTALS', '2x3', mediaList('RENTALS')),
  purchases: row(
    'DEMO_PURCHASES',
    '2x3',
    { group: 'Vod', method: 'purchases_stripe', size: 60 },
    { condition: 'signedIn' },
  ),
  allFilms: row('DEMO_ALL_FILMS', '2x3', mediaList('FILMS_ALL', 300)),
  filmsToBrowse: {
    template: '2x3',
    type: 'collection',
    source: { group: 'Mixed', method: 'medialist', id: 'FILMS_POPULAR' },
  },
  filmGenres: { title: 'DEMO_GENRES', template: 'button', editorials: genreLinks },
  seriesGallery: { template: 'gallery', source: mediaList('SERIES_NEW', 6), more: { autoScroll: 6000 } },
  popularSeries: row('DEMO_POPULAR_SERIES', 'banner_xxl', mediaList('SERIES_POPULAR')),
  newSeries: row('DEMO_NEW_SERIES', '16x9_m', mediaList('SERIES_NEW')),
  crimeSeries: row('DEMO_CRIME_SERIES', '2x3', mediaList('SERIES_THRILLER')),
  dramaSeries: row('DEMO_DRAMA_SERIES', '16x9_m', mediaList('SERIES_DRAMA')),
  comedySeries: row('DEMO_COMEDY_SERIES', '16x9_m', mediaList('SERIES_COMEDY')),
  allSeries: row('DEMO_ALL_SERIES', '2x3', mediaList('SERIES_ALL', 100)),
  kids: row('DEMO_KIDS', 'banner_s', mediaList('KIDS')),
  kidsFilms: row('DEMO_KIDS_FILMS', '16x9_m', mediaList('KIDS_FILMS')),
  guideLink: {
    title: 'DEMO_GUIDE',
    template: 'banner_xl',
    editorials: [
      { title: 'MODULE_MAIN_MENU_EPG', subtitle: 'DEMO_GUIDE_HINT', picture: 'guide', genre: 'News', page: 'guide' },
      { title: 'MODULE_MAIN_MENU_SPORT', subtitle: 'DEMO_SPORT_HINT', picture: 'sport', genre: 'Sport', page: 'sport' },
    ],
  },
  sportOnAir: row('DEMO_SPORT', '16x9_m', mediaList('SPORT_ON_AIR')),
  missedNews: row('DEMO_MISSED_NEWS', '16x9_m', mediaList('CATCHUP_NEWS')),
  missedSeries: row('DEMO_MISSED_SERIES', '16x9_m', mediaList('CATCHUP_SERIES')),
  missedNature: row('DEMO_MISSED_NATURE', '16x9_m', mediaList('CATCHUP_NATURE')),
  catchupChannels: {
    title: 'DEMO_CATCHUP_CHANNELS',
    template: '16x9_s',
    type: 'collection',
    source: { group: 'TV', method: 'channelswithcatchup', query: { catchup: 'true' }, size: 60 },
  },
  favourites: row(
    'DEMO_FAVOURITES',
    '2x3',
    { group: 'Mixed', method: 'favourites_stripe', query: { favoriteType: ':favoriteType' }, size: 60 },
    { condition: 'signedIn' },
  ),
  favouriteChannels: row(
    'DEMO_FAVOURITE_CHANNELS',
    '16x9_s',
    { group: 'Mixed', method: 'favourites_stripe', query: { favoriteType: 'channel' }, size: 60 },
    { condition: 'signedIn' },
  ),
  // These rows must not have a filter for the search term, because it would replace the term that the viewer has typed.
  foundChannels: row('SCREEN_SEARCH_STRIPE_CHANNELS', '16x9_s', search('CHANNEL')),
  foundFilms: row('SCREEN_SEARCH_STRIPE_MOVIES', '2x3', search('MOVIE')),
  foundSeries: row('SCREEN_SEARCH_STRIPE_SERIES', '2x3', search('SERIES')),
  foundAnything: row('SCREEN_SEARCH_STRIPE_ALL', '16x9_m', search()),
  related: { title: 'DEMO_RELATED', template: '2x3', source: { group: 'Mixed', method: 'related_content' } },
  day0: catchupDay(0),
  day1: catchupDay(1),
  day2: catchupDay(2),
  day3: catchupDay(3),
  day4: catchupDay(4),
  day5: catchupDay(5),
  day6: catchupDay(6),
};
