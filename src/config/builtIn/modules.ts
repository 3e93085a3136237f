import type { BuiltInCard, BuiltInDataSource, BuiltInModule } from './builtInTypes';

/** A module that doesn't have an id yet. Its page adds one. */
export type ModuleDraft = Omit<BuiltInModule, 'id'>;

/** Adds ids to the modules of a page. The ids are unique if each page has its own `page` text. */
export const withIds = (page: string, drafts: readonly ModuleDraft[]): BuiltInModule[] =>
  drafts.map((draft, index) => ({ id: `${page}-30b1-41f0-ba77-${String(index).padStart(12, '0')}`, ...draft }));

export const source = (
  Service: string,
  method: string,
  filter?: readonly string[],
  size?: number,
): BuiltInDataSource => ({
  Service,
  request: { method },
  ...((filter || size) && { params: { ...(filter && { filter }), ...(size && { size: [String(size)] }) } }),
});

export const mediaList = (id: string, size?: number, Service = 'Mixed') =>
  source(Service, 'medialist', ['source[cw]', `id[${id}]`], size);

/** A list of the partner TV2. The filter `source[tv2]` marks it as the partner's; our own lists have `source[cw]`. */
export const tv2List = (id: number) => source('Mixed', 'medialist', [`id[${id}]`, 'source[tv2]'], 20);

export const row = (
  title: string,
  type: BuiltInModule['type'],
  datasource: BuiltInDataSource,
  more: Partial<ModuleDraft> = {},
): ModuleDraft => ({ title, module: 'Stripe', type, variant: 'a1', datasource, ...more });

/** A row with the media list of the same name as the row's title. */
export const listRow = (title: string, type: 'mixed' | 'portrait', size = 50, more: Partial<ModuleDraft> = {}) =>
  row(title, type, mediaList(title, size), more);

/** Adds a last card to a row. It opens all items of the row as a collection. */
export function withViewAll(
  draft: ModuleDraft,
  id: string,
  module: Partial<BuiltInModule> = {},
  card: Partial<BuiltInCard> = {},
): ModuleDraft {
  const { variant, datasource, title } = draft;
  return {
    ...draft,
    items: [
      {
        id: 0,
        action: { type: 'VIEW_ALL', module: { id, variant, datasource, title, ...module } },
        title: 'VIEW_ALL',
        title_link: false,
        position: 999999,
        ...card,
      },
    ],
  };
}

export const portraitCard = { style: { width: 120, height: 220 } };

export const off = { disabled: true };

export const shownIn = (...country: string[]) => ({ conditional_display: { country } });

export const gallery = (size: number, title?: string): ModuleDraft => ({
  ...(title && { title }),
  module: 'gallery',
  type: 'single',
  variant: 'a1',
  datasource: mediaList('GALLERY_HIGHLIGHT', size),
});

export const nowOnTv = withViewAll(
  row('HOME_STRIPE_NOW_ON_TV', 'tv_now_next', source('Tv', 'tv_program_now_next', undefined, 20), {
    min_elements: 1,
    style: { gradient_from: '#402ca4', gradient_to: '#402ca4' },
  }),
  'now_next_collection',
  { datasource: source('Tv', 'tv_program_now_next') },
);

export const channelRow = (size: number) =>
  withViewAll(
    row('HOME_STRIPE_CHANNELS', 'tv_channel', source('Tv', 'tv_channel_index', undefined, size), {
      variant: 'c1',
      min_elements: 1,
    }),
    'channel-collection',
    { type: 'tv_channel', datasource: source('Tv', 'tv_channel_index') },
    { position: 0 },
  );

export const tv2FilmsAndSeries = withViewAll(
  row('TV2_PLAY_FILM_OG_SERIER', 'mixed', tv2List(922472), shownIn('no')),
  'tv2_play_film_og_serier_collection',
);

/**
 * The last card of this row doesn't open the row's own collection, but the collection of another row,
 * `tv2FilmsAndSeries`.
 */
export const popularFilms = withViewAll(
  listRow('VOD_POPULAREFILMER', 'portrait', 20),
  'tv2_play_film_og_serier_collection',
  { type: 'portrait', title: 'TV2_PLAY_FILM_OG_SERIER' },
  portraitCard,
);

export const filmsPage = withViewAll(
  listRow('PAGE_MOVIES', 'portrait', 20),
  'page_movies_collection',
  {},
  portraitCard,
);

export const highlights = withViewAll(
  listRow('CU_HIGHLIGHTSCUSE', 'mixed', 20, shownIn('se')),
  'cu_highlightscuse_collection',
);

export const kidsSeries = withViewAll(listRow('VOD_BARNASSERIER', 'mixed', 20), 'vod_barnasserier_collection');

export const skyShowtimeSeries = withViewAll(
  listRow('SKYSHOWTIME_SERIES', 'mixed', 20, off),
  'skyshowtime_series_collection',
);

/**
 * The last card of this row doesn't open the row's own collection, but the collection of another row,
 * `skyShowtimeSeries`.
 */
export const hboClassics = withViewAll(listRow('HBO_CLASSICS', 'mixed', 20, off), 'skyshowtime_series_collection', {
  title: 'SKYSHOWTIME_SERIES',
});
