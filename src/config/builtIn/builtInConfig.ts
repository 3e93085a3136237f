/*
 * Puts together the record for signed-in users once, when the module loads. The `home` drafts get
 * ids from their positions, `homePage` wraps them, and the onboarding, further and sport pages go
 * around them. `builtInResponse` then adds the menus and the settings that both records share. The
 * digit 3 at the start of the ids keeps them apart from those of the guests' record.
 */
import { API_CONFIG } from 'src/environments/apiConfig';
import { APP_CONFIG } from 'src/environments/appConfig';
import { builtInResponse } from './builtInResponse';
import {
  channelRow,
  filmsPage,
  gallery,
  hboClassics,
  highlights,
  kidsSeries,
  listRow,
  type ModuleDraft,
  mediaList,
  nowOnTv,
  off,
  popularFilms,
  row,
  shownIn,
  skyShowtimeSeries,
  source,
  tv2FilmsAndSeries,
  withIds,
  withViewAll,
} from './modules';
import { furtherPages, homePage, onboardingPages, sportPage } from './pages';
import { pictureUrl } from './pictures';

/**
 * The cards of both banners carry these keys with null. The real width and height are in the
 * module's `style.items`.
 */
const ownSize = { width: null, height: null, focused_state_scaling: null };

/**
 * Makes a banner for one country and one kind of device, because the picture and the size depend
 * on both. For 'no' and 'mobile' the picture is `scene-purchases-no-mobile.svg` at 328 by 148, and
 * `conditional_display` names just that pair.
 */
const purchaseBanner = (country: string, device: 'mobile' | 'tablet'): ModuleDraft => ({
  title: 'STRIPE_BANNER_PURCHASES_TITLE',
  module: 'Stripe',
  type: 'editorial',
  variant: 'a1',
  items: [
    {
      id: 0,
      action: { type: 'NO_ACTION' },
      title_link: false,
      style: { ...ownSize, background_image: pictureUrl(`purchases-${country}-${device}`) },
    },
  ],
  style: {
    items: {
      ...(device === 'mobile' ? { width: '328', height: '148' } : { width: '872', height: '241' }),
      focused_state_scaling: '111.11',
      font_size: '14',
      border_radius: '4',
      text_color: '#FFeeeeee',
      gradient: {},
      background_color: '#FF060e1d',
    },
  },
  conditional_display: { country: [country], deviceType: [device] },
  disabled: true,
  scope: '',
  method: '',
  language: '',
  track_id: '',
  promotional: '',
  icon: '',
});

/**
 * An empty title differs from a missing one here: `sportBanner('no', '')` has the key `title` with
 * an empty text, while `sportBanner('se')` has no such key. The card takes its target from
 * `sportPage`, so a record with this banner must also contain that page.
 */
const sportBanner = (country: string, title?: string): ModuleDraft => ({
  ...(title !== undefined && { title }),
  module: 'Stripe',
  type: 'editorial',
  variant: 'a2',
  items: [
    {
      id: 0,
      action: { type: 'PAGE', page_id: sportPage.id },
      title_link: false,
      style: { ...ownSize, background_image: pictureUrl(`sport-${country}`) },
    },
  ],
  style: { items: { gradient: { from: '#2264F4', to: '#13084a' }, width: '328', height: '124' } },
  conditional_display: { country: [country], deviceType: ['mobile'] },
});

/**
 * The position of a draft becomes the end of its id, so an insertion changes the ids of the
 * modules after it. Disabled drafts count too: the gallery is 0, `nowOnTv` is 1, the eight
 * purchase banners are 2 to 9, and the recently watched row gets the id that ends in 000000000010.
 * Where a row passes its own `datasource` without a size to `withViewAll`, the collection has no
 * limit. The explicit `title: undefined` for KIDS_MOVIES_SVOD overrides the title that would be
 * copied from the row.
 */
const home: readonly ModuleDraft[] = [
  gallery(10),
  nowOnTv,
  ...['no', 'dk', 'se', 'fi'].flatMap((country) => [
    purchaseBanner(country, 'mobile'),
    purchaseBanner(country, 'tablet'),
  ]),
  withViewAll(
    row('HOME_STRIPE_RECENTLY_WATCHED', 'mixed', source('Mixed', 'continue_watching', undefined, 20), {
      scope: 'bookmarks_updated',
    }),
    'home_stripe_recently_watched_collection',
  ),
  withViewAll(
    row('STRIPE_MY_PURCHASES_TITLE', 'mixed', source('Vod', 'purchases_stripe', undefined, 20), {
      scope: 'purchases_updated',
    }),
    'my_purchases_collection',
    { type: 'mixed', datasource: source('Vod', 'purchases_stripe') },
  ),
  listRow('POPULAR_SERIES_SV_FI', 'mixed', 50, shownIn('se', 'fi')),
  listRow('POPULAR_SERIES_NO_DK', 'mixed', 50, shownIn('no', 'dk')),
  highlights,
  listRow('RECOMMENDED_CU_NO', 'mixed', 50, shownIn('no')),
  listRow('VOD_SERIERIFOKUS', 'mixed', 50, off),
  channelRow(80),
  {
    ...listRow('BBC_SERIES_SVOD', 'mixed', 20, off),
    items: [
      { id: 0, action: { type: 'VIEW_ALL', module: {} }, title: 'VIEW_ALL', title_link: false, position: 999999 },
    ],
  },
  tv2FilmsAndSeries,
  listRow('OUR_OSCARS_PICKS_2023', 'portrait', 50, off),
  filmsPage,
  popularFilms,
  listRow('HIGHLY_RATED_IMDB_MOVIES', 'portrait', 50, off),
  withViewAll(
    listRow('SEARCH_LIVE_ALL_SPORTS_ALT', 'mixed', 30, { conditional_display: { deviceType: ['tablet'] } }),
    'search_live_all_sports',
    { datasource: mediaList('SEARCH_LIVE_ALL_SPORTS', 30), title: 'SEARCH_LIVE_ALL_SPORTS' },
  ),
  sportBanner('se'),
  ...['no', 'dk', 'fi'].map((country) => sportBanner(country, '')),
  kidsSeries,
  withViewAll(listRow('KIDS_MOVIES_SVOD', 'portrait', 20), 'kids_movies_svod', { title: undefined }),
  listRow('SKYSHOWTIME_MOVIES', 'portrait', 50, off),
  skyShowtimeSeries,
  listRow('HBO_MOVIES', 'portrait', 50, off),
  hboClassics,
];

/**
 * A signed-in user's configuration in the format of the former endpoint. `getConfigData` returns it if that endpoint
 * doesn't respond.
 */
export const builtInConfig = builtInResponse({
  pages: [...onboardingPages, homePage(withIds('3c5136f3', home)), ...furtherPages('3'), sportPage],
  api: API_CONFIG('PROD'),
  app: APP_CONFIG('PROD'),
  transactionId: '3c5136f0-30b1-11f0-ba77-87ab1a01dec2',
  serverTimeMs: 1747219796301,
});
