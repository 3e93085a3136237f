import { type RefObject, useEffect, useRef, useState } from 'react';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { tvRemote } from 'src/platform/tvRemote';
import { debounce } from 'src/services/time/debounce';
import type { GridScroll } from '../grid/useGridScroll';
import type { GuidePrograms } from '../model/createProgramsGrid';
import { convertOffsetToTime, hoursInMilliseconds } from '../model/timeOffsets';
import { useCellSelectionContext } from './CellSelection';
import type { GridConfig } from './gridConfig';
import { focusAfterLoading, isStepNeeded, type StepDirection, stepOf } from './tvSteps';

const STEP_MS = hoursInMilliseconds(0.5);
/** Several presses within this time count as one step. */
const REST_MS = 100;

interface TvRemoteOptions {
  config: GridConfig;
  scroll: GridScroll;
  startTime: number;
  programs: GuidePrograms;
  isActive: boolean;
  isGridFocusedRef?: RefObject<boolean>;
  scrollByTime: (durationMs: number) => void;
}

/**
 * Scrolls the grid by half hours with a television's remote control. Returns the id of the cell that should get the
 * focus first. On phones and tablets, it does nothing and returns undefined.
 */
export function useTvRemote(options: TvRemoteOptions): string | undefined {
  const { config, scroll, startTime, programs, isActive, isGridFocusedRef, scrollByTime } = options;
  const { selectedCellRef } = useCellSelectionContext();
  const [preferredId, setPreferredId] = useState<string>();
  const hasSwiped = useRef(false);

  const visibleTimes = () => {
    const left = scroll.x.value;
    const timeAt = (offset: number) => convertOffsetToTime(startTime, offset, config.hourWidth);
    return { startMs: timeAt(left), endMs: timeAt(left + scroll.size.current.width) };
  };
  const step = useStableCallback((direction: StepDirection) => {
    const grid = { startMs: startTime, endMs: startTime + hoursInMilliseconds(config.hoursCount) };
    if (!isGridFocusedRef?.current) return;
    if (!isStepNeeded(direction, selectedCellRef.current, grid, visibleTimes())) return;
    scrollByTime(direction === 'left' ? -STEP_MS : STEP_MS);
  });
  const chooseFocus = useStableCallback(() => {
    setPreferredId(focusAfterLoading(selectedCellRef.current, programs, visibleTimes()));
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another day cancels a step that is still waiting.
  useEffect(() => {
    if (!tvRemote.isTv) return;
    const stepLater = debounce((direction: StepDirection) => step(direction), REST_MS);
    const unsubscribe = tvRemote.subscribe((event) => {
      const asked = stepOf(event, hasSwiped.current);
      hasSwiped.current = asked.hasSwiped;
      if (asked.direction) stepLater(asked.direction);
    });
    return () => {
      unsubscribe();
      stepLater.cancel();
    };
  }, [startTime]);
  useEffect(() => {
    if (!tvRemote.isTv || !isActive) return;
    tvRemote.setPanGesture(true);
    return () => tvRemote.setPanGesture(false);
  }, [isActive]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: new programmes may fill the row that has the focus.
  useEffect(() => {
    if (tvRemote.isTv) chooseFocus();
  }, [programs]);
  return preferredId;
}
