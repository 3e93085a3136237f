/*
 * Puts together the record for guests in the same way as `builtInConfig`, but with its own home
 * rows and without the sport page. For that reason no card here may open the sport page. The digit
 * 2 goes into the home ids and into `furtherPages`, which keeps the ids apart from those of the
 * signed-in users' record.
 */
import { BUILT_IN_GUEST_API_CONFIG } from 'src/environments/apiConfig';
import { APP_CONFIG_GUEST } from 'src/environments/appConfig';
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
  tv2FilmsAndSeries,
  withIds,
} from './modules';
import { furtherPages, homePage, onboardingPages } from './pages';
import { sharedBackground } from './pictures';

/**
 * The card's target, CATCHUP_PAGE, is one of the pages from `furtherPages`. The module is
 * disabled, but it still takes a position and an id.
 */
const editorialTest: ModuleDraft = {
  title: 'Editorial test',
  module: 'Stripe',
  type: 'editorial',
  variant: 'a1',
  items: [
    {
      id: 0,
      action: { type: 'PAGE', page_id: 'CATCHUP_PAGE' },
      title: 'Go to catchup',
      title_link: false,
      style: { background_image: sharedBackground },
    },
  ],
  style: { items: { gradient: { from: '#2264F4', to: '#13084a' }, width: 164, height: 92 } },
  disabled: true,
};

/**
 * The order decides the ids, as `withIds` numbers the drafts from 0. BBC_SERIES_SVOD may therefore
 * occur twice: at position 8 it asks the service 'Vod' for the list, at position 13 the default
 * 'Mixed'.
 */
const home: readonly ModuleDraft[] = [
  gallery(5),
  nowOnTv,
  listRow('POPULAR_SERIES_SV_FI', 'mixed', 50, shownIn('se', 'fi')),
  listRow('POPULAR_SERIES_NO_DK', 'mixed', 50, shownIn('no', 'dk')),
  highlights,
  listRow('RECOMMENDED_CU_NO', 'mixed', 50, shownIn('no')),
  listRow('VOD_SERIERIFOKUS', 'mixed', 50, off),
  channelRow(40),
  row('BBC_SERIES_SVOD', 'mixed', mediaList('BBC_SERIES_SVOD', 50, 'Vod')),
  tv2FilmsAndSeries,
  listRow('OUR_OSCARS_PICKS_2023', 'portrait'),
  popularFilms,
  filmsPage,
  listRow('BBC_SERIES_SVOD', 'mixed'),
  listRow('HIGHLY_RATED_IMDB_MOVIES', 'portrait', 50, off),
  kidsSeries,
  listRow('KIDS_MOVIES_SVOD', 'portrait', 25),
  listRow('SKYSHOWTIME_MOVIES', 'portrait', 50, off),
  skyShowtimeSeries,
  listRow('HBO_MOVIES', 'portrait', 50, off),
  hboClassics,
  listRow('HOUSING_AND_RENOVATION_CU', 'mixed', 50, off),
  listRow('COMEDY_CU', 'mixed', 50, off),
  listRow('DOCUMENTARY_CU', 'mixed', 50, off),
  listRow('SERIES_FOR_YOU', 'mixed'),
  listRow('MOVIES_FOR_YOU', 'portrait'),
  editorialTest,
];

/**
 * A guest's configuration in the format of the former endpoint. `getConfigData` returns it if that endpoint doesn't
 * respond.
 */
export const builtInGuestConfig = builtInResponse({
  pages: [...onboardingPages, homePage(withIds('2c5136f3', home)), ...furtherPages('2')],
  api: BUILT_IN_GUEST_API_CONFIG,
  app: APP_CONFIG_GUEST('PROD'),
  transactionId: '2c5136f0-30b1-11f0-ba77-87ab1a01dec2',
  serverTimeMs: 1747219796267,
});
