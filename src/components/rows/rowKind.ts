import { isChannelDataSource } from 'src/config/dataSourceKinds';
import type { AppModuleConfig } from 'src/config/types';
import { DATASOURCE_REQUEST_METHODS_3 } from 'src/environments/dataSourceMethods';
import { SWRVE_SEARCH_STRIPE_VALUES_MAP } from 'src/tracking/events/eventNames';

const { CONTINUE_WATCHING, FAVORITES_STRIPES, PURCHASED_STRIPE } = DATASOURCE_REQUEST_METHODS_3;
const FAVORITES_TEMPLATES = ['PORTRAIT', 'LANDSCAPE_M', 'LANDSCAPE_S'];

interface RowContext {
  /** Whether the row is on the user's page of favourites. */
  isOnFavoritesPage: boolean;
  isAndroid: boolean;
}

/** Returns how the row of a module differs from an ordinary row. */
export function rowKind({ datasource, type }: AppModuleConfig, { isOnFavoritesPage, isAndroid }: RowContext) {
  const method = datasource?.request?.method;
  const isContinueWatching = method === CONTINUE_WATCHING;
  const isFavorites = method === FAVORITES_STRIPES || isOnFavoritesPage;
  const isChannels = type === 'LANDSCAPE_S' && isChannelDataSource(datasource);
  return {
    isContinueWatching,
    /** Whether the user can change the items of this row, also on other screens. */
    isPersonal: isContinueWatching || isFavorites || method === PURCHASED_STRIPE,
    isChannels,
    /**
     * Whether the row can lose tiles while it is visible. This only matters on Android, which leaves a list scrolled
     * past its end when it gets shorter.
     */
    isShrinking: isAndroid && isFavorites && !isChannels && FAVORITES_TEMPLATES.includes(type),
  };
}

/**
 * Returns the name of a row of search results in analytics, such as "MOVIE". For an unknown title, it returns the title
 * of the row that contains all results.
 */
export const searchRowName = (title = ''): string =>
  (SWRVE_SEARCH_STRIPE_VALUES_MAP as Readonly<Record<string, string | undefined>>)[title] ?? 'SCREEN_SEARCH_STRIPE_ALL';
