/*
 * Builds the pages of the built-in records apart from the home rows, which each record supplies
 * itself. Rows are kept as drafts without ids, because both records use them. `furtherPages` turns
 * them into modules, with ids that depend on the record. The onboarding pages and the sport page
 * are finished constants.
 */
import type { BuiltInPage } from './builtInTypes';
import {
  gallery,
  listRow,
  type ModuleDraft,
  mediaList,
  off,
  portraitCard,
  row,
  shownIn,
  source,
  tv2List,
  withIds,
  withViewAll,
} from './modules';
import { sharedBackground } from './pictures';

const plainLook = { black_color: '#000000', white_color: '#FFFFFF' };
const detailLook = {
  ...plainLook,
  font: '#EEEEEE',
  background: '#060e1d',
  advanced: false,
  high_contrast: '#EEEEEE',
};

/**
 * `more` comes last and so replaces the defaults, as with the parent of CHANNEL_DETAIL_PAGE. It
 * replaces `layout_config` as a whole and doesn't merge it, which is why callers spread
 * `plainLook` into their own.
 */
const modularPage = (id: string, title: string, modules: BuiltInPage['modules'], more: Partial<BuiltInPage> = {}) => ({
  id,
  title,
  type: 'modular_page' as const,
  parent: null,
  modules,
  subpages: [] as const,
  layout_config: {},
  ...more,
});

/** Removes `subpages`, which some pages of the former endpoint don't have. */
const withoutSubpages = ({ subpages: _, ...page }: BuiltInPage): BuiltInPage => page;

const defaultPage = (id: string, title: string): BuiltInPage => ({
  id,
  title,
  type: 'default_page',
  parent: null,
  modules: [],
  subpages: [],
  layout_config: { background_image: sharedBackground },
});

export const onboardingPages: readonly BuiltInPage[] = [
  defaultPage('WELCOME', 'WELCOME'),
  defaultPage('SIGN_IN', 'LOGIN'),
];

/**
 * Expects modules that already have ids, since their prefix depends on the record.
 */
export const homePage = (modules: BuiltInPage['modules']): BuiltInPage =>
  modularPage('HOME', 'MODULE_MAIN_MENU_HOME', modules, { layout_config: { ...plainLook, advanced: false } });

/**
 * The title of a `listRow` is also the id of its media list, so a new title asks for another list.
 * The row OUR_OSCARS_PICKS_2023 asks for 50 items by default, but its collection for 20.
 */
const movieRows: readonly ModuleDraft[] = [
  withViewAll(listRow('VOD_POPULAREFILMER', 'portrait', 20), 'vod_popularefilmer', {}, portraitCard),
  withViewAll(
    listRow('OUR_OSCARS_PICKS_2023', 'portrait'),
    'our_oscars_picks_2023',
    { datasource: mediaList('OUR_OSCARS_PICKS_2023', 20) },
    portraitCard,
  ),
  row('TV2_PLAY_FILMER', 'portrait', tv2List(922548), shownIn('no')),
  listRow('PAGE_MOVIES', 'portrait'),
  listRow('MOVIES_FOR_YOU', 'portrait'),
  listRow('HIGHLY_RATED_IMDB_MOVIES', 'portrait'),
  listRow('V_FILM', 'portrait', 50, off),
  listRow('KIDS_MOVIES_SVOD', 'portrait', 25),
  listRow('ACTION_MOVIES_SVOD', 'portrait'),
  listRow('COMEDY_MOVIES_SVOD', 'portrait'),
  listRow('DOCUMENTARY_MOVIES_SVOD', 'portrait'),
  listRow('DRAMA_SVOD', 'portrait'),
  listRow('HORROR_MOVIES_SVOD', 'portrait'),
  listRow('SKYSHOWTIME_MOVIES', 'portrait'),
  listRow('HBO_MOVIES', 'portrait'),
  listRow('CMORE_MOVIES', 'portrait', 50, shownIn('dk', 'se', 'fi')),
  listRow('V_FILM_MOVIES_SVOD', 'portrait'),
];

/**
 * These modules get their plain position as id, here 0 to 16. This stays unique only as long as no
 * other page of a record numbers its modules this way. BBC_SERIES_SVOD occurs twice, first from
 * 'Mixed' and then from 'Vod'.
 */
const seriesRows: readonly ModuleDraft[] = [
  gallery(5, '[NO_TITLE] gallery: single'),
  listRow('POPULAR_SERIES_SV_FI', 'mixed', 50, shownIn('se', 'fi')),
  listRow('POPULAR_SERIES_NO_DK', 'mixed', 50, shownIn('no', 'dk')),
  listRow('NEWEST_EPISODES_SERIES_SVOD', 'mixed'),
  listRow('BBC_SERIES_SVOD', 'mixed'),
  row('TV2_PLAY_SERIER', 'mixed', tv2List(922549), shownIn('no')),
  listRow('CRITICALLY_ ACCLAIMED_ SERIES', 'mixed'),
  listRow('SERIES_FOR_YOU', 'mixed'),
  listRow('COMEDY_SERIES', 'mixed'),
  listRow('NORDIC_SERIES', 'mixed'),
  row('BBC_SERIES_SVOD', 'mixed', mediaList('BBC_SERIES_SVOD', 50, 'Vod')),
  listRow('SKYSHOWTIME_SERIES', 'mixed'),
  listRow('VIAPLAY_ORIGINALS', 'mixed'),
  listRow('HBO_SERIES', 'mixed'),
  listRow('HBO_CLASSICS', 'mixed'),
  listRow('CMORE_SERIES', 'mixed', 50, shownIn('dk', 'se', 'fi')),
  listRow('VOD_BARNASSERIER', 'mixed'),
];

/**
 * Makes a row of search results whose last card opens the same search as a collection.
 */
function searchRow(
  title: string,
  type: 'tv_channel' | 'mixed' | 'portrait',
  contentType: string,
  collection: string,
  size?: number,
): ModuleDraft {
  // Only the content type is filled in here, for example `contentType[SERIES]`. The parts that
  // begin with a colon stay in the text as they are.
  const filter = ['searchTerm[:searchTerm]', `contentType[${contentType}]`, 'streamType[:streamType]'];
  // Without a size, `source` leaves out that parameter. Of the rows below, only the one for 'ALL'
  // has it, with 20.
  const draft = row(title, type, source('Search', 'search_results', filter, size), {
    variant: type === 'tv_channel' ? 'c1' : 'a1',
    min_elements: 1,
  });
  // `withViewAll` would copy the row's data source together with its size. The new source has the
  // same filter but no limit. The type is passed on because `withViewAll` doesn't copy it into the
  // collection.
  return withViewAll(draft, collection, { type, datasource: source('Search', 'search_results', filter) });
}

const searchRows = [
  searchRow('SCREEN_SEARCH_STRIPE_CHANNELS', 'tv_channel', 'CHANNEL', 'search_channels_collection'),
  searchRow('SCREEN_SEARCH_STRIPE_SERIES', 'mixed', 'SERIES', 'search_series_collection'),
  searchRow('SCREEN_SEARCH_STRIPE_MOVIES', 'portrait', 'MOVIE', 'search_movies_collection'),
  searchRow('SCREEN_SEARCH_STRIPE_ALL', 'mixed', 'ALL', 'search_series_collection', 20),
];

/**
 * The row and its collection use different methods, and the collection can cover more kinds: the
 * programs row asks for 'asset', its collection for 'asset,airing'. The collection's id comes from
 * the title, as in 'screen_favorites_stripe_series_collection', so a new title changes it as well.
 */
function favoriteRow(title: string, type: 'tv_channel' | 'mixed', kind: string, kindsOfCollection = kind) {
  const streamType = 'streamType[:streamType]';
  return withViewAll(
    row(title, type, source('Favorites', 'favorites', [`favoriteType[${kind}]`, streamType], 20), {
      variant: 'c1',
      scope: 'favorites_updated',
    }),
    `${title.toLowerCase()}_collection`,
    {
      variant: 'a1',
      datasource: source('Favorites', 'favorites_stripe', [streamType, `favoriteType[${kindsOfCollection}]`], 20),
    },
  );
}

const favoriteRows = [
  favoriteRow('SCREEN_FAVORITE_STRIPE_CHANNELS', 'tv_channel', 'channel'),
  favoriteRow('SCREEN_FAVORITES_STRIPE_SERIES', 'mixed', 'series'),
  favoriteRow('SCREEN_FAVORITES_STRIPE_PROGRAMS', 'mixed', 'asset', 'asset,airing'),
];

/**
 * Indexed by days ago. From the third day on there is no entry, and the row shows its date
 * expression instead.
 */
const dayTitles = ['DAY_NAME_TODAY', 'DAY_NAME_YESTERDAY'];

/**
 * Gives seven rows, from today back to six days ago. For `daysAgo` 3, `day` is ':today-3d', the
 * filter is 'air_time_start[:today-3d]' and the title is '[:today-3d]'.
 */
const channelDays = Array.from({ length: 7 }, (_, daysAgo) => {
  const day = daysAgo === 0 ? ':today' : `:today-${daysAgo}d`;
  const filter = [`air_time_start[${day}]`, 'channel_id[:channel_id]'];
  return row(dayTitles[daysAgo] ?? `[${day}]`, 'mixed', source('Tv', 'catchup_list', filter));
});

/**
 * The module and its collection share this one object, so both ask for the same channels.
 */
const catchupChannels = source('Tv', 'tv_channel_index', ['type[with catchup]']);

const catchupModule: ModuleDraft = {
  title: '',
  module: 'collection_new',
  type: 'tv_channel',
  variant: 'a1',
  datasource: catchupChannels,
  collection: { id: 'cacthup_collection_new', type: 'tv_channel', variant: 'a1', datasource: catchupChannels },
};

/**
 * The list isn't fixed here: the filter keeps the text `id[:id]`, unlike `mediaList`, which writes
 * in a certain id.
 */
const mediaListModule: ModuleDraft = {
  title: '',
  module: 'collection_new',
  type: 'mixed',
  variant: 'a1',
  datasource: source('Mixed', 'medialist', ['id[:id]', 'source[cw]']),
};

/**
 * Returns the pages that follow the home page. `record` is a hexadecimal digit, which makes the ids differ between the
 * guests' and the signed-in users' configuration.
 */
export function furtherPages(record: string): BuiltInPage[] {
  // For record '3' and page 'f4' the ids begin with '3c5136f4'. The page texts must differ from
  // each other, from 'f3' of the home page and from 'fe' of the sport page, or modules would share
  // ids.
  const modules = (page: string, drafts: readonly ModuleDraft[]) => withIds(`${record}c5136${page}`, drafts);
  const noResults = 'SCREEN_SEARCH_NORESULTS_DESCRIPTION';
  return [
    modularPage('MEDIA_LIST', 'Media list', modules('f4', [mediaListModule]), {
      layout_config: { ...plainLook, font: '#EEEEEE', advanced: false },
    }),
    withoutSubpages(modularPage('TV_MOVIE', 'Single Details Page', [], { layout_config: detailLook })),
    modularPage('CATCHUP_PAGE', 'MODULE_MAIN_MENU_CATCHUP', modules('f6', [catchupModule])),
    withoutSubpages(modularPage('TV_SERIES', 'Series Details Page', [], { layout_config: detailLook })),
    modularPage('CHANNEL_DETAIL_PAGE', 'Channel Details Page', modules('f8', channelDays), { parent: 'CATCHUP_PAGE' }),
    { id: 'SETTINGS', title: 'MODULE_MAIN_MENU_SETTINGS', type: 'modular_page', parent: null, modules: [] },
    modularPage('SEARCH', 'MODULE_MAIN_MENU_SEARCH', modules('fa', searchRows), {
      layout_config: {
        ...plainLook,
        empty_message_description: noResults,
        empty_page_message: 'SCREEN_SEARCH_NORESULTS',
        advanced: false,
        empty_page_description: noResults,
      },
    }),
    modularPage('MODULE_MAIN_MENU_MOVIES', 'MODULE_MAIN_MENU_MOVIES', modules('fb', movieRows)),
    modularPage(
      'MODULE_MAIN_MENU_SERIES',
      'MODULE_MAIN_MENU_SERIES',
      seriesRows.map((draft, id) => ({ id, ...draft })),
    ),
    withoutSubpages(
      modularPage('FAVORITES', 'MODULE_MAIN_MENU_FAVOURITES', modules('fd', favoriteRows), {
        layout_config: { ...plainLook, advanced: false },
      }),
    ),
  ];
}

/** The page that the sport banners open. */
export const sportPage: BuiltInPage = modularPage(
  'MODULE_MAIN_MENU_SPORT_1688643372381',
  'MODULE_MAIN_MENU_SPORT',
  withIds('3c5136fe', [listRow('SEARCH_LIVE_ALL_SPORTS', 'mixed')]),
);
