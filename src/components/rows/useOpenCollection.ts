import { useCallback } from 'react';
import { isNowNextDataSource } from 'src/config/dataSourceKinds';
import type { CollectionParams } from 'src/services/navigation/routeParams';
import { SCREEN } from 'src/services/navigation/screens';

interface CollectionLink extends CollectionParams {
  navigation?: { navigate(name: string, params: CollectionParams): void };
}

/** Returns a function that opens the whole collection, of which the row shows only the beginning. */
export function useOpenCollection({
  navigation,
  title,
  collection,
  totalItems,
  searchTerm,
  moduleStyle,
  template,
  hideContentMarker = false,
}: CollectionLink) {
  return useCallback(() => {
    if (!collection?.datasource) return;
    const screen = isNowNextDataSource(collection.datasource) ? SCREEN.NOW_NEXT_COLLECTION : SCREEN.COLLECTION;
    const params = { title, collection, totalItems, searchTerm, moduleStyle, template, hideContentMarker };
    navigation?.navigate(screen, params);
  }, [navigation, title, collection, totalItems, searchTerm, moduleStyle, template, hideContentMarker]);
}
