import { useEffect, useLayoutEffect, useState } from 'react';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { GridScroll } from '../grid/useGridScroll';
import type { GridCell } from '../model/gridCells';
import { DataRequester, type NeedProgramsForChannels } from './DataRequester';
import type { GridConfig } from './gridConfig';

interface RequesterOptions {
  config: GridConfig;
  channels: readonly { id: string }[];
  data: readonly (readonly GridCell[])[];
  startTime: number;
  isActive: boolean;
  scroll: GridScroll;
  needProgramsForChannels?: NeedProgramsForChannels;
}

/** Requests programmes for the channels that the grid shows, if the screen passes `needProgramsForChannels`. */
export function useDataRequester(options: RequesterOptions) {
  const { config, channels, data, startTime, isActive, scroll, needProgramsForChannels } = options;
  const [requester] = useState(() => {
    const { needDataDelay, preloadEnabled, idlePeriod, idleRequestCount } = config;
    return Object.assign(new DataRequester(), { needDataDelay, preloadEnabled, idlePeriod, idleRequestCount });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another day or list of channels resets the requests.
  useLayoutEffect(() => requester.reset(), [requester, startTime, channels]);
  useLayoutEffect(() => {
    requester.needProgramsForChannels = needProgramsForChannels;
    return () => requester.release();
  }, [requester, needProgramsForChannels]);
  useLayoutEffect(() => requester.update(channels, data), [requester, channels, data]);
  useEffect(() => {
    requester.isActive = isActive;
    requester.resetIdleTimer();
  }, [requester, isActive]);

  const onRowsRendered = useStableCallback((firstRow: number, lastRow: number) => {
    if (!needProgramsForChannels) return;
    const rowsBetween = (first: number, last: number) =>
      data.map((row, index) => (index >= first && index <= last ? row : []));
    const pitch = config.rowHeight + config.padding;
    const top = scroll.y.value;
    const visible = rowsBetween(Math.floor(top / pitch), Math.ceil((top + scroll.size.current.height) / pitch) - 1);
    requester.onIndexesChanged(visible, rowsBetween(firstRow, lastRow));
  });
  return { requester, onRowsRendered };
}
