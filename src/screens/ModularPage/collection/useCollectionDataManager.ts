import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import { useRowRequest } from 'src/components/data/useRowRequest';
import type { DataSource } from 'src/config/types';
import { DATASOURCE_REQUEST_METHODS_3 } from 'src/environments/dataSourceMethods';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import { createMachine } from 'src/services/machine/createMachine';
import { selectApiConfig } from 'src/store/config/selectors';
import { selectUserEntitlementTag } from 'src/store/user/selectors';
import { type CollectionEvent, collectionTransition, emptyCollection, type RequestPage } from './collectionMachine';
import { getParamsSize } from './getParamsSize';

interface CollectionOptions {
  datasource: DataSource;
  template?: string;
  searchTerm?: string;
  /** As the row that opened the collection knows it. */
  totalItems?: number;
}

/** A collection's items, loaded as far as they are looked at. It starts again for another source, search or viewer. */
export function useCollectionDataManager({ datasource, template, searchTerm, totalItems }: CollectionOptions) {
  const getCollectionData = useRowRequest({ isCollection: true });
  const pageSize = getParamsSize({ datasource, page_size: useSelector(selectApiConfig)?.page_size });
  const isSignedOn = !!useSelector(selectUserEntitlementTag);

  const perform = useLatestFunction(({ load, offset, limit }: RequestPage, send: (event: CollectionEvent) => void) =>
    getCollectionData({ datasource, template, searchTerm, offset, limit }).then(
      (reply) => send({ type: 'answered', load, reply }),
      () => send({ type: 'refused', load }),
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: another request brings other items.
  useEffect(() => {
    // During a logout the grids are still mounted for a moment after the session has ended.
    if (!isSignedOn) return;
    machine.start();
    refresh();
    return machine.stop;
  }, [machine, isSignedOn, refresh, datasource, searchTerm, getCollectionData]);

  const isFavorites = datasource.request?.method === DATASOURCE_REQUEST_METHODS_3.FAVORITES_STRIPES;
  const isFirstFocus = useRef(true);
  useFocusEffect(
    useCallback(() => {
      // The user may have changed them on another screen.
      if (isFavorites && !isFirstFocus.current) refresh(true);
      // Whoever comes back to what could not load wants to see it now.
      else machine.send({ type: 'retried' });
      isFirstFocus.current = false;
    }, [isFavorites, refresh, machine]),
  );

  return { ...useSyncExternalStore(machine.subscribe, machine.getState), refresh, send: machine.send };
}
