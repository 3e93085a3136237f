import type { TvRemoteEvent } from 'src/platform/tvRemote';
import type { GuidePrograms } from '../model/createProgramsGrid';
import {
  CellType,
  channelIdFromLoadingCellId,
  createNoDataCellIdFromChannelId,
  type GridCell,
} from '../model/gridCells';

export type StepDirection = 'left' | 'right';

interface TimeSpan {
  startMs: number;
  endMs: number;
}

const MIN_SWIPE_VELOCITY = 500;

/**
 * Returns the direction in which an event of the remote control moves the grid, if any. A swipe sends many events but
 * moves the grid only once, so `hasSwiped` of each result must be passed with the next event.
 */
export function stepOf({ eventType, body = {} }: TvRemoteEvent, hasSwiped: boolean) {
  if (eventType === 'left' || eventType === 'right') return { direction: eventType as StepDirection, hasSwiped };
  if (eventType !== 'pan') return { direction: undefined, hasSwiped };
  const { state, velocityX = 0, velocityY = 0 } = body;
  const isDone = hasSwiped && state !== 'Began';
  const isSwipe = Math.abs(velocityX) > Math.max(Math.abs(velocityY), MIN_SWIPE_VELOCITY);
  if (isDone || !isSwipe) return { direction: undefined, hasSwiped: isDone };
  const direction: StepDirection = velocityX < 0 ? 'left' : 'right';
  return { direction, hasSwiped: true };
}

/**
 * Returns whether the grid must scroll in this direction. This is necessary if the selected programme continues beyond
 * the visible part on that side. If it doesn't, the television can move the focus to the next cell without scrolling.
 */
export function isStepNeeded(
  direction: StepDirection,
  selected: GridCell | undefined,
  grid: TimeSpan,
  visible: TimeSpan,
): boolean {
  const program = selected?.program;
  if (!program) return !!selected;
  return direction === 'left'
    ? Math.max(grid.startMs, program.startTime) < visible.startMs
    : Math.min(grid.endMs, program.endTime) > visible.endMs;
}

/**
 * Returns the id of the cell that gets the focus after new programmes have arrived. Returns undefined if the focus
 * isn't on a loading row, or if that row is still loading.
 */
export function focusAfterLoading(selected: GridCell | undefined, programs: GuidePrograms, visible: TimeSpan) {
  if (selected?.type !== CellType.Loading) return undefined;
  const channelId = channelIdFromLoadingCellId(selected.id);
  const loaded = programs[channelId];
  if (loaded?.length === 0) return createNoDataCellIdFromChannelId(channelId);
  return loaded?.find(({ startTime, endTime }) => endTime > visible.startMs && startTime < visible.endMs)?.id;
}
