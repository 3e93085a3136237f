import { isChannelsCatchupDataSource } from 'src/config/dataSourceKinds';
import { CCQCcModuleType } from 'src/config/libraryAliases';
import type { AppPageConfig } from 'src/config/types';
import { SCREEN } from 'src/services/navigation/screens';
import { getCollectionPage, getModularPage } from '../screens';

/** A tab's first screen: its page, or only the list of catch-up channels if the page begins with such a list. */
export function firstScreenOf(page: AppPageConfig, isSportsPage: boolean) {
  const first = page.modules[0];
  if (first?.module === CCQCcModuleType.COLLECTION.name && isChannelsCatchupDataSource(first.datasource)) {
    const { id, title, type, datasource, style, hideContentMarker } = first;
    return {
      name: SCREEN.CATCHUP_PAGE,
      getComponent: getCollectionPage,
      initialParams: {
        title: page.title,
        collection: { id, title, type, datasource },
        moduleStyle: style?.collection || style?.stripe,
        isRoot: false,
        hideContentMarker,
      },
    };
  }
  return {
    name: SCREEN.MODULAR_ROOT,
    getComponent: getModularPage,
    initialParams: { moduleConfig: page, isRoot: true, isSportsPage },
  };
}

/**
 * Changes when a newer version of the page needs another first screen. An open screen keeps its params. The page itself
 * takes its rows from the store, but the kind of the screen and the list of channels come from the params.
 */
export function firstScreenKey(page: AppPageConfig): string {
  const { name, initialParams } = firstScreenOf(page, false);
  return JSON.stringify([page.id, page.intent, name === SCREEN.CATCHUP_PAGE && initialParams]);
}
