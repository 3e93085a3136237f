import { isChannelDataSource } from 'src/config/dataSourceKinds';
import type { AppModuleConfig } from 'src/config/types';
import { DATASOURCE_REQUEST_METHODS_3 } from 'src/environments/dataSourceMethods';
import { SWRVE_SEARCH_STRIPE_VALUES_MAP } from 'src/tracking/events/eventNames';

const { CONTINUE_WATCHING, FAVORITES_STRIPES } = DATASOURCE_REQUEST_METHODS_3;
const FAVOURITES_TEMPLATES = ['PORTRAIT', 'LANDSCAPE_M', 'LANDSCAPE_S'];

interface Place {
  /** The row stands on the user's own page of favourites. */
  isOnFavoritesPage: boolean;
  isAndroid: boolean;
}

/** What sets a row apart from others, as its module tells. */
export function rowKind({ datasource, type }: AppModuleConfig, { isOnFavoritesPage, isAndroid }: Place) {
  const method = datasource?.request?.method;
  const isContinueWatching = method === CONTINUE_WATCHING;
  const isFavorites = method === FAVORITES_STRIPES || isOnFavoritesPage;
  const isChannels = type === 'LANDSCAPE_S' && isChannelDataSource(datasource);
  return {
    isContinueWatching,
    /** The user changes what it holds, on other screens too. */
    isPersonal: isContinueWatching || isFavorites,
    isChannels,
    /** Needs help where a list that gets shorter stays scrolled past its end. */
    isShrinking: isAndroid && isFavorites && !isChannels && FAVOURITES_TEMPLATES.includes(type),
  };
}

/** How analytics call the row of a search's results. Any other row goes by the title of the row for everything. */
export const searchRowName = (title = ''): string =>
  (SWRVE_SEARCH_STRIPE_VALUES_MAP as Readonly<Record<string, string | undefined>>)[title] ?? 'SCREEN_SEARCH_STRIPE_ALL';
