import { CellType, type GridCell } from '../model/gridCells';
import { focusAfterLoading, isStepNeeded, stepOf } from './tvSteps';

const day = { startMs: 0, endMs: 24 };
const visible = { startMs: 10, endMs: 12 };
const aProgram = (startTime: number, endTime: number): GridCell => ({
  id: 'p',
  rowIndex: 0,
  type: CellType.Program,
  program: { id: 'p', startTime, endTime },
});

test('a swipe on the remote control makes one step, and a slow or vertical one makes none', () => {
  const pan = (velocityX: number, velocityY = 0, state = 'Changed') => ({
    eventType: 'pan',
    body: { state, velocityX, velocityY },
  });
  expect(stepOf(pan(-600), false)).toEqual({ direction: 'left', hasSwiped: true });
  expect(stepOf(pan(-600), true)).toEqual({ direction: undefined, hasSwiped: true });
  expect(stepOf(pan(600, 0, 'Began'), true)).toEqual({ direction: 'right', hasSwiped: true });
  expect([stepOf(pan(400), false), stepOf(pan(600, 700), false)].map(({ direction }) => direction)).toEqual([
    undefined,
    undefined,
  ]);
});

test('the grid scrolls only if the selected programme continues outside the visible part', () => {
  expect(isStepNeeded('right', aProgram(9, 13), day, visible)).toBe(true);
  expect(isStepNeeded('right', aProgram(9, 12), day, visible)).toBe(false);
  expect(isStepNeeded('left', aProgram(9, 12), day, visible)).toBe(true);
  expect(isStepNeeded('left', aProgram(10, 12), day, visible)).toBe(false);
  expect(isStepNeeded('left', undefined, day, visible)).toBe(false);
});

test('when a focused row has loaded, its first visible cell gets the focus', () => {
  const loading: GridCell = { id: 'l-c', rowIndex: 0, type: CellType.Loading };
  const programs = { c: [9, 10, 11].map((startTime) => ({ id: `${startTime}`, startTime, endTime: startTime + 1 })) };
  expect(focusAfterLoading(loading, programs, visible)).toBe('10');
  expect(focusAfterLoading(loading, { c: [] }, visible)).toBe('na-c');
  expect(focusAfterLoading(loading, {}, visible)).toBeUndefined();
});
