import { useEffect, useLayoutEffect, useState } from 'react';
import type { DrawnWindow } from 'src/components/grid/useDrawnWindow';
import type { GridScroll } from 'src/components/grid/useGridScroll';
import type { GridCell } from '../model/gridCells';
import { DataRequester, type NeedProgramsForChannels } from './DataRequester';
import type { GridConfig } from './gridConfig';

interface RequesterOptions {
  config: GridConfig;
  channels: readonly { id: string }[];
  data: readonly (readonly GridCell[])[];
  startTime: number;
  isActive: boolean;
  drawn: DrawnWindow;
  scroll: GridScroll;
  needProgramsForChannels?: NeedProgramsForChannels;
}

/** Keeps the requests for programmes in step with what the grid shows. */
export function useDataRequester(options: RequesterOptions): DataRequester {
  const { config, channels, data, startTime, isActive, drawn, scroll, needProgramsForChannels } = options;
  const [requester] = useState(() => {
    const { needDataDelay, preloadEnabled, idlePeriod, idleRequestCount } = config;
    return Object.assign(new DataRequester(), { needDataDelay, preloadEnabled, idlePeriod, idleRequestCount });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another day or channel list starts anew.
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

  const { firstRow, lastRow } = drawn;
  useEffect(() => {
    if (!needProgramsForChannels) return;
    const rowsBetween = (first: number, last: number) =>
      data.map((row, index) => (index >= first && index <= last ? row : []));
    const pitch = config.rowHeight + config.padding;
    const { y, height } = scroll;
    const firstVisible = Math.floor(y.value / pitch);
    const lastVisible = Math.ceil((y.value + height.value) / pitch) - 1;
    requester.onIndexesChanged(rowsBetween(firstVisible, lastVisible), rowsBetween(firstRow, lastRow));
  }, [requester, needProgramsForChannels, config, data, scroll, firstRow, lastRow]);
  return requester;
}
