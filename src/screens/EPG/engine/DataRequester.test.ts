import { CellType, type GridCell } from '../model/gridCells';
import { type CellsByRow, DataRequester, EPGRequestPriority } from './DataRequester';

const { low, normal, high } = EPGRequestPriority;
const rowRange = (first: number, last: number): CellsByRow =>
  Array.from({ length: last + 1 }, (_, row) => (row >= first ? [aCell(row)] : []));
const aCell = (rowIndex: number, id = `l-${rowIndex}`): GridCell => ({ id, rowIndex, type: CellType.Loading });

/** Creates a requester for forty channels whose programmes have not arrived. */
function aRequester(isTaken = true) {
  const requests: [number[], EPGRequestPriority][] = [];
  const requester = new DataRequester();
  const channels = Array.from({ length: 40 }, (_, row) => ({ id: `${row}` }));
  requester.needProgramsForChannels = (wanted, priority) => {
    requests.push([wanted.map(({ id }) => Number(id)), priority]);
    return isTaken;
  };
  requester.update(
    channels,
    channels.map((_, row) => [aCell(row)]),
  );
  return { requester, channels, requests };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('rows are requested when scrolling pauses, and only once', () => {
  const { requester, requests } = aRequester();
  for (let row = 0; row < 10; row++) {
    requester.onIndexesChanged(rowRange(row, row + 2), rowRange(0, 20));
    jest.advanceTimersByTime(50);
  }
  jest.advanceTimersByTime(50);
  requester.onIndexesChanged(rowRange(10, 12), []);
  jest.advanceTimersByTime(60_000);
  expect(requests).toEqual([
    [[9, 10, 11], high],
    [[12], high],
  ]);
});

test('a rejected request is repeated', () => {
  const { requester, requests } = aRequester(false);
  for (let time = 0; time < 2; time++) {
    requester.onIndexesChanged(rowRange(3, 3), []);
    jest.advanceTimersByTime(100);
  }
  expect(requests).toEqual([
    [[3], high],
    [[3], high],
  ]);
});

test('with preloading, the rows rendered ahead follow, and then the nearest others while the user does nothing', () => {
  const { requester, channels, requests } = aRequester();
  requester.preloadEnabled = true;
  requester.onIndexesChanged(rowRange(10, 15), rowRange(9, 16));
  requester.resetIdleTimer();
  jest.advanceTimersByTime(5000);
  expect(requests).toEqual([
    [[10, 11, 12, 13, 14, 15], high],
    [[9, 16], normal],
    [[8, 17, 7, 18, 6, 19, 5, 20, 4, 21], low],
  ]);
  requester.update(
    channels,
    channels.map((_, row) => [aCell(row, 'a programme')]),
  );
  jest.advanceTimersByTime(60_000);
  expect(requests).toHaveLength(3);
  expect(jest.getTimerCount()).toBe(0);
});
