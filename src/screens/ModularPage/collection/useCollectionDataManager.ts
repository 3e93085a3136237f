import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import { useRowRequest } from 'src/components/data/useRowRequest';
import { useRefreshOnFocus } from 'src/components/rows/useRefreshOnFocus';
import type { DataSource } from 'src/config/types';
import { DATASOURCE_REQUEST_METHODS_3 } from 'src/environments/dataSourceMethods';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { createMachine } from 'src/services/machine/createMachine';
import { refreshTimes } from 'src/services/refresh/refreshTimes';
import { selectApiConfig } from 'src/store/config/selectors';
import { selectIfHasViewer } from 'src/store/user/selectors';
import { type CollectionEvent, collectionTransition, emptyCollection, type RequestPage } from './collectionMachine';
import { getParamsSize } from './getParamsSize';

interface CollectionOptions {
  datasource: DataSource;
  template?: string;
  searchTerm?: string;
  /** The number of items, as far as the row that opened the collection knows it. */
  totalItems?: number;
}

/**
 * Loads the items of a collection while the user scrolls. It starts again if the source, the search term or the viewer
 * changes.
 */
export function useCollectionDataManager({ datasource, template, searchTerm, totalItems }: CollectionOptions) {
  const getCollectionData = useRowRequest({ isCollection: true });
  const pageSize = getParamsSize({ datasource, page_size: useSelector(selectApiConfig)?.page_size });
  const hasViewer = useSelector(selectIfHasViewer);

  const perform = useStableCallback(({ load, offset, limit }: RequestPage, send: (event: CollectionEvent) => void) =>
    getCollectionData({ datasource, template, searchTerm, offset, limit }).then(
      (response) => send({ type: 'loaded', load, response }),
      () => send({ type: 'failed', load }),
    ),
  );
  const [machine] = useState(() =>
    createMachine<typeof emptyCollection, CollectionEvent, RequestPage>({
      initial: emptyCollection,
      transition: collectionTransition,
      perform: (command, send) => void perform(command, send),
    }),
  );
  const refresh = useCallback(
    (isSoft = false) => machine.send({ type: 'started', pageSize, knownTotal: totalItems, isSoft }),
    [machine, pageSize, totalItems],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed request loads other items.
  useEffect(() => {
    // During a logout, grids stay mounted for a moment after the session has ended. They must not send requests then.
    if (!hasViewer) return;
    machine.start();
    refresh();
    return machine.stop;
  }, [machine, hasViewer, refresh, datasource, searchTerm, getCollectionData]);

  const isFavorites = datasource.request?.method === DATASOURCE_REQUEST_METHODS_3.FAVORITES_STRIPES;
  const isFirstFocus = useRef(true);
  useFocusEffect(
    useCallback(() => {
      // The user may have changed the favourites on another screen.
      if (isFavorites && !isFirstFocus.current) refresh(true);
      // If a page has failed to load, it is requested again when the user returns to the screen.
      else machine.send({ type: 'retried' });
      isFirstFocus.current = false;
    }, [isFavorites, refresh, machine]),
  );

  const state = useSyncExternalStore(machine.subscribe, machine.getState);
  useRefreshOnFocus({
    ...state,
    failedLoad: state.phase === 'ready' && state.load !== state.shownLoad ? state.load : undefined,
    isPersonal: false,
    onRefresh(isSoft) {
      // A refresh begins with the first page. If the user has scrolled further, the grid would lose its place.
      const isAtStart = state.items.length <= Math.max(pageSize, state.itemsToLoad ?? 0);
      if (isAtStart) refresh(isSoft);
    },
  });
  // A page that has failed is also requested again when the user returns to the client. After a refresh, this does nothing.
  useFocusEffect(useCallback(() => refreshTimes.subscribe(() => machine.send({ type: 'retried' })), [machine]));

  return { ...state, refresh, send: machine.send };
}
