import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { FlatList, RefreshControl, ScrollView, Text, View } from 'react-native';
import { RecyclingGrid } from '.';

const SCREEN = { width: 390, height: 800 };
const GRID = { top: 3000, height: 1500 };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Scrolls the page. The grid's position in the page comes from the mocked `measureLayout`. */
const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getByTestId('page'), {
    nativeEvent: {
      contentOffset: { x: 0, y },
      contentSize: { width: SCREEN.width, height: GRID.top + GRID.height },
      layoutMeasurement: SCREEN,
    },
  });

const gridOf = (titles: string[], props: { isNested?: boolean; onEndReached: () => void }) => (
  <RecyclingGrid
    {...props}
    data={titles}
    numColumns={3}
    renderItem={({ item }) => <Text>{item}</Text>}
    keyExtractor={(item) => item}
    onEndReachedThreshold={0.3}
    onLayout={() => {}}
    refreshControl={<RefreshControl refreshing={false} />}
  />
);

// In tests, all sizes are 0 until an event sets them, as on a hidden page of a phone.
test('a grid on a hidden page loads more only once the page is visible', () => {
  const onEndReached = jest.fn();
  render(gridOf(['a', 'b', 'c'], { onEndReached }));
  const layOut = (height: number) => {
    fireEvent(screen.UNSAFE_getByType(ScrollView), 'layout', { nativeEvent: { layout: { width: 0, height } } });
    act(() => jest.runOnlyPendingTimers());
  };
  layOut(0);
  expect(onEndReached).not.toHaveBeenCalled();
  layOut(SCREEN.height);
  expect(onEndReached).toHaveBeenCalledTimes(1);
});

/** Shows a page with a grid, at the position `GRID`. */
function showPageWith(grid: ReactElement) {
  const measure = (_page: unknown, onMeasured: (...frame: number[]) => void) =>
    onMeasured(0, GRID.top, SCREEN.width, GRID.height);
  jest.spyOn(View.prototype as unknown as View, 'measureLayout').mockImplementation(measure as never);
  render(<FlatList testID="page" data={['grid']} renderItem={() => <View testID="module">{grid}</View>} />);
  const { top: y, height } = GRID;
  fireEvent(screen.getByTestId('page'), 'layout', { nativeEvent: { layout: { x: 0, y: 0, ...SCREEN } } });
  fireEvent(screen.getByTestId('module'), 'layout', {
    nativeEvent: { layout: { x: 0, y, width: SCREEN.width, height } },
  });
}

test('a grid far down a page loads more only when the viewer scrolls near its end', () => {
  const onEndReached = jest.fn();
  showPageWith(gridOf(['a', 'b', 'c', 'd', 'e', 'f'], { isNested: true, onEndReached }));
  scrollTo(1000);
  expect(onEndReached).not.toHaveBeenCalled();
  scrollTo(GRID.top + GRID.height - SCREEN.height - 100);
  expect(onEndReached).toHaveBeenCalledTimes(1);
});

test('in a grid on a page, only the cells near the screen have content', () => {
  const CELL_HEIGHT = 200;
  const titles = Array.from({ length: 72 }, (_, index) => `Film ${index}`);
  showPageWith(gridOf(titles, { isNested: true, onEndReached: () => {} }));
  for (const view of screen.UNSAFE_getAllByType(View).filter(({ props }) => props.onLayout)) {
    const [first] = within(view).getAllByText(/^Film/);
    const line = Math.floor(titles.indexOf(String(first?.props.children)) / 3);
    const layout = { x: 0, y: line * CELL_HEIGHT, width: SCREEN.width / 3, height: CELL_HEIGHT };
    fireEvent(view, 'layout', { nativeEvent: { layout } });
  }
  const scrollToLine = (line: number) => scrollTo(GRID.top + line * CELL_HEIGHT);
  scrollToLine(10);
  scrollToLine(20);
  expect(screen.queryByText('Film 30')).toBeNull();
  expect(screen.getByText('Film 60')).toBeTruthy();
  scrollToLine(10);
  expect(screen.getByText('Film 30')).toBeTruthy();
});
