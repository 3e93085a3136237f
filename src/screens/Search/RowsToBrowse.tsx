import { memo } from 'react';
import { LoadFailure } from 'src/components/loading/LoadFailure';
import { useRowStatuses } from 'src/components/rows/useRowStatuses';
import type { AppModuleConfig } from 'src/config/types';
import type { ScreenNavigation } from '../screenProps';
import { SearchRows } from './SearchRows';

interface RowsToBrowseProps {
  modules: AppModuleConfig[];
  navigation: ScreenNavigation;
  /** Hides the rows without unmounting them, so that they don't have to load again. */
  isHidden: boolean;
}

/**
 * The rows that are shown before a search. They don't depend on the typed text, so typing doesn't render them again.
 */
export const RowsToBrowse = memo(function RowsToBrowse({ isHidden, ...rows }: RowsToBrowseProps) {
  const statuses = useRowStatuses(rows.modules);
  if (!statuses.isEmpty || !statuses.firstFailed)
    return <SearchRows {...rows} statuses={statuses} isHidden={isHidden} />;
  return isHidden ? null : <LoadFailure onRetry={statuses.clearStatuses} fillsPage />;
});
