import { type Ref, useImperativeHandle, useRef } from 'react';
import type { GridScroll } from '../grid/useGridScroll';
import type { GridCell } from '../model/gridCells';
import { convertTimeToOffset, hoursInMilliseconds } from '../model/timeOffsets';
import { useCellSelectionContext } from './CellSelection';
import { alignedOffset, EPGAlignment, type GridConfig } from './gridConfig';
import { scrollPositionToTime } from './scrollPositionToTime';

/**
 * The operations that a screen can call on the grid. They do nothing if their target isn't in the grid, such as a time
 * on another day.
 */
export interface EPGGridHandle {
  scrollToTime(timeMs: number, alignment?: EPGAlignment, isAnimated?: boolean): void;
  scrollToNow(alignment?: EPGAlignment, isAnimated?: boolean): void;
  /** Scrolls from the time to which the last operation led, even if the user has scrolled since. */
  scrollByTime(durationMs: number, isAnimated?: boolean): void;
  scrollToChannel(channelId: string, alignment?: EPGAlignment, isAnimated?: boolean): void;
  selectProgram(channelId: string, programId: string): void;
  scrollPositionToTime: typeof scrollPositionToTime;
}

interface HandleOptions {
  ref?: Ref<EPGGridHandle>;
  config: GridConfig;
  scroll: GridScroll;
  startTime: number;
  channels: readonly { id: string }[];
  data: readonly (readonly GridCell[])[];
}

export function useGridHandle({ ref, config, scroll, startTime, channels, data }: HandleOptions) {
  const { setSelectedCell } = useCellSelectionContext();
  const lastTarget = useRef(0);
  const { hourWidth, hoursCount, rowHeight, padding } = config;

  const scrollHorizontally = (offset: number, isAnimated: boolean) => {
    lastTarget.current = scroll.scrollTo({ x: offset }, isAnimated).x;
  };
  const handle: EPGGridHandle = {
    scrollToTime(timeMs, alignment = EPGAlignment.center, isAnimated = true) {
      if (timeMs < startTime || timeMs >= startTime + hoursInMilliseconds(hoursCount)) return;
      const offset = convertTimeToOffset(startTime, timeMs, hourWidth);
      scrollHorizontally(alignedOffset(offset, 0, scroll.size.current.width, alignment), isAnimated);
    },
    scrollToNow: (alignment, isAnimated) => handle.scrollToTime(Date.now(), alignment, isAnimated),
    scrollByTime(durationMs, isAnimated = true) {
      scrollHorizontally(lastTarget.current + convertTimeToOffset(0, durationMs, hourWidth), isAnimated);
    },
    scrollToChannel(channelId, alignment = EPGAlignment.center, isAnimated = true) {
      const row = channels.findIndex(({ id }) => id === channelId);
      if (row < 0) return;
      const pitch = rowHeight + padding;
      scroll.scrollTo({ y: alignedOffset(row * pitch, pitch, scroll.size.current.height, alignment) }, isAnimated);
    },
    selectProgram(channelId, programId) {
      const row = data[channels.findIndex(({ id }) => id === channelId)];
      const cell = row?.find(({ program }) => program?.id === programId);
      if (cell) setSelectedCell(cell);
    },
    scrollPositionToTime,
  };
  useImperativeHandle(ref, () => handle);
  return handle;
}
