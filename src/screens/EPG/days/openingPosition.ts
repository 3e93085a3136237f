import { startOfDay } from 'date-fns/startOfDay';
import { alignedOffset, EPGAlignment, type GridConfig } from '../engine/gridConfig';
import { clampOffset } from '../grid/gridRules';
import { hoursOfDay } from '../model/guideDays';
import { convertTimeToOffset } from '../model/timeOffsets';

/**
 * Returns the scroll position at which the guide opens, with the current time in the middle. The jump markers need it
 * because the grid reports its position only a moment later: for position 0, they would lead to yesterday and to now.
 */
export function openingPosition(
  { hourWidth, channelWidth }: Pick<GridConfig, 'hourWidth' | 'channelWidth'>,
  windowWidth: number,
  nowMs: number,
) {
  const dayStart = startOfDay(nowMs);
  const viewWidth = windowWidth - channelWidth;
  const offset = convertTimeToOffset(dayStart.getTime(), nowMs, hourWidth);
  return clampOffset(
    alignedOffset(offset, 0, viewWidth, EPGAlignment.center),
    hourWidth * hoursOfDay(dayStart),
    viewWidth,
  );
}
