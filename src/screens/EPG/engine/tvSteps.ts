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

const SWIPE_SPEED = 500;

/** The step that a remote's event asks for. A swipe makes one, however long it goes on. */
export function stepOf({ eventType, body = {} }: TvRemoteEvent, hasSwiped: boolean) {
  if (eventType === 'left' || eventType === 'right') return { direction: eventType as StepDirection, hasSwiped };
  if (eventType !== 'pan') return { direction: undefined, hasSwiped };
  const { state, velocityX = 0, velocityY = 0 } = body;
  const isDone = hasSwiped && state !== 'Began';
  const isSwipe = Math.abs(velocityX) > Math.max(Math.abs(velocityY), SWIPE_SPEED);
  if (isDone || !isSwipe) return { direction: undefined, hasSwiped: isDone };
  const direction: StepDirection = velocityX < 0 ? 'left' : 'right';
  return { direction, hasSwiped: true };
}

/** A programme whose end on that side can be seen leaves the grid where it is: the focus goes on by itself. */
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

/** The cell that takes the focus of a loading row once the row's programmes are there. */
export function focusAfterLoading(selected: GridCell | undefined, programs: GuidePrograms, visible: TimeSpan) {
  if (selected?.type !== CellType.Loading) return undefined;
  const channelId = channelIdFromLoadingCellId(selected.id);
  const loaded = programs[channelId];
  if (loaded?.length === 0) return createNoDataCellIdFromChannelId(channelId);
  return loaded?.find(({ startTime, endTime }) => endTime > visible.startMs && startTime < visible.endMs)?.id;
}
