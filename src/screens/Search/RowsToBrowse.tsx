import { memo } from 'react';
import { LoadFailure } from 'src/components/loading/LoadFailure';
import { useRowReports } from 'src/components/rows/useRowReports';
import type { AppModuleConfig } from 'src/config/types';
import type { ScreenNavigation } from '../screenProps';
import { SearchRows } from './SearchRows';

interface RowsToBrowseProps {
  modules: AppModuleConfig[];
  navigation: ScreenNavigation;
  /** Out of sight, but still there: its rows need not load again. */
  isHidden: boolean;
}

/** What there is before a search. It has no part in the typing, and is not drawn again for it. */
export const RowsToBrowse = memo(function RowsToBrowse({ isHidden, ...rows }: RowsToBrowseProps) {
  const reports = useRowReports(rows.modules);
  if (!reports.isEmpty || !reports.firstFailed) return <SearchRows {...rows} reports={reports} isHidden={isHidden} />;
  return isHidden ? null : <LoadFailure onRetry={reports.forget} fillsPage />;
});
