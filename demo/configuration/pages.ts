export interface Page {
  title: string;
  intent?: string;
  slug?: string;
  style?: 'standard' | 'kids' | 'welcome';
  condition?: 'signedIn' | 'standardProfile' | 'kidsProfile';
  rows?: string[];
}

const details = (title: string, intent: string): Page => ({ title, intent, rows: ['related'] });

/** The pages by id. If two pages have the same intent, the client uses the first one that the viewer may see. */
export const pages: Record<string, Page> = {
  home: {
    title: 'MODULE_MAIN_MENU_HOME',
    intent: 'HOME',
    condition: 'standardProfile',
    rows: [
      'homeGallery',
      'continueWatching',
      'topTen',
      'onNow',
      'popularFilms',
      'favourites',
      'newSeries',
      'filmGenres',
      'popularSeries',
      'thrillers',
      'channels',
      'newFilms',
      'kids',
      'documentaries',
      'rentals',
      'comedies',
      'crimeSeries',
      'romance',
    ],
  },
  kidsHome: {
    title: 'MODULE_MAIN_MENU_HOME_KIDS',
    intent: 'HOME',
    style: 'kids',
    condition: 'kidsProfile',
    rows: ['continueWatching', 'kids', 'kidsFilms'],
  },
  television: {
    title: 'MODULE_MAIN_MENU_TV_HUB',
    condition: 'standardProfile',
    rows: [
      'onNow',
      'guideLink',
      'channels',
      'favouriteChannels',
      'sportOnAir',
      'missedNews',
      'missedSeries',
      'missedNature',
    ],
  },
  catchup: { title: 'MODULE_MAIN_MENU_CATCHUP', condition: 'standardProfile', rows: ['catchupChannels'] },
  films: {
    title: 'MODULE_MAIN_MENU_MOVIES',
    rows: [
      'newFilms',
      'filmGenres',
      'popularFilms',
      'picks',
      'purchases',
      'rentals',
      'thrillers',
      'dramas',
      'comedies',
      'action',
      'romance',
      'scienceFiction',
      'documentaries',
      'kidsFilms',
      'allFilms',
      'filmsToBrowse',
    ],
  },
  series: {
    title: 'MODULE_MAIN_MENU_SERIES',
    rows: ['seriesGallery', 'newSeries', 'popularSeries', 'crimeSeries', 'dramaSeries', 'comedySeries', 'allSeries'],
  },
  guide: { title: 'MODULE_MAIN_MENU_EPG', intent: 'EPG' },
  sport: { title: 'MODULE_MAIN_MENU_SPORT', slug: 'sports-page', rows: ['sportOnAir'] },
  myContent: {
    title: 'MODULE_MAIN_MENU_MY_CONTENT',
    intent: 'FAVOURITES',
    condition: 'signedIn',
    rows: ['continueWatching', 'favourites', 'favouriteChannels', 'purchases'],
  },
  search: {
    title: 'MODULE_MAIN_MENU_SEARCH',
    intent: 'SEARCH',
    rows: ['foundChannels', 'foundSeries', 'foundFilms', 'foundAnything'],
  },
  searchLanding: { title: '[Search landing]', intent: 'SEARCH_LANDING', rows: ['topTen', 'newSeries', 'popularFilms'] },
  settings: { title: 'SETTINGS_SECTION_TITLE', intent: 'SETTINGS' },
  filmsAction: { title: 'MOVIE_GENRE_PAGE_ACTION', rows: ['action', 'thrillers', 'scienceFiction'] },
  filmsComedy: { title: 'MOVIE_GENRE_PAGE_COMEDY', rows: ['comedies', 'romance', 'kidsFilms'] },
  filmsDrama: { title: 'MOVIE_GENRE_PAGE_DRAMA', rows: ['dramas', 'romance'] },
  filmsDocumentary: { title: 'MOVIE_GENRE_PAGE_DOCUMENTARY', rows: ['documentaries'] },
  channelDetails: {
    title: '[Channel Details]',
    intent: 'CHANNEL_DETAILS',
    rows: ['day0', 'day1', 'day2', 'day3', 'day4', 'day5', 'day6'],
  },
  autoCollection: { title: '[Auto Collection]', intent: 'AUTO_COLLECTION' },
  vodSeriesDetails: details('[VOD Series Details]', 'VOD_SERIES_DETAILS'),
  vodMovieDetails: details('[VOD Movies Detail]', 'VOD_MOVIE_DETAILS'),
  tvSeriesDetails: details('[TV Series Details]', 'TV_SERIES_DETAILS'),
  tvMovieDetails: details('[TV Single Details]', 'TV_MOVIE_DETAILS'),
  tvPlayer: { title: '[TV Player]', intent: 'TV_PLAYER' },
  vodPlayer: { title: '[VOD Player]', intent: 'VOD_PLAYER' },
  login: { title: '[Login]', intent: 'LOGIN', style: 'welcome' },
  welcome: { title: '[Welcome]', intent: 'WELCOME', style: 'welcome' },
  signUp: { title: '[Sign Up Page]', intent: 'SIGNUP' },
};

/**
 * The first five of these pages that the viewer may see become tabs. Search and settings don't count, because they are
 * never tabs.
 */
export const mainMenu = [
  { page: 'home', icon: 'ico_home' },
  { page: 'kidsHome', icon: 'ico_kids' },
  { page: 'television', icon: 'ico_tv' },
  { page: 'catchup', icon: 'ico_on_demand' },
  { page: 'films', icon: 'ico_movies' },
  { page: 'series', icon: 'ico_series' },
  { page: 'search', icon: '' },
  { page: 'settings', icon: '' },
];
