/*
 * Tests where a `FlatList` row opens and when it scrolls back to its start tile. `forceFlatlist`
 * is needed because these items have no `next` and would otherwise get the recycling list.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { Ribbon } from './Ribbon';

const episodes = Array.from({ length: 400 }, (_, index) => ({
  id: `episode${index}`,
  type: 'other' as const,
  item_type: 'VOD' as const,
  title: `Episode ${index}`,
}));

const card = { width: 200, marginRight: 8 };
const rowAt = (initialScrollIndex: number, items = episodes) => (
  <Ribbon
    items={items}
    moduleStyle={card}
    pageStyle={DEFAULT_PAGE_STYLING}
    initialScrollIndex={initialScrollIndex}
    forceFlatlist
  />
);

// Tile 390 is beyond the limit for rendering the tiles before it, so the list starts there. Tile 3
// is within it, so the list starts at 0 and its first batch is enlarged by 3.
test.each([
  ['late in a long row renders only the tiles there', 390, 390],
  ['near its beginning also renders the tiles before, because a short row never scrolls', 3, 0],
])('a row that opens %s', (_, initialScrollIndex, first) => {
  showComponent(rowAt(initialScrollIndex));
  const tiles = screen.getAllByTestId(/^card_/).map(({ props }) => props.testID);
  expect(tiles[0]).toBe(`card_${first}`);
  expect(tiles).toContain(`card_${initialScrollIndex}`);
  expect(tiles.length).toBeLessThan(20);
});

test('a row whose tiles become higher or lower stays where the user has scrolled to', () => {
  // The mock only counts the calls, so the list never really moves.
  const scrollToIndex = jest.spyOn(FlatList.prototype, 'scrollToIndex').mockImplementation(() => {});
  const { rerender } = showComponent(rowAt(390, []));
  const layOut = (width: number, height: number) =>
    fireEvent(screen.UNSAFE_getByType(FlatList), 'layout', { nativeEvent: { layout: { x: 0, y: 0, width, height } } });
  // A layout without items is ignored and its width isn't remembered. Otherwise the next layout,
  // also 800 wide, would not scroll to tile 390.
  layOut(800, 19);
  expect(scrollToIndex).not.toHaveBeenCalled();
  rerender(rowAt(390));
  layOut(800, 171);
  // Only the height differs from the layout before, so there is no second scroll.
  layOut(800, 155);
  expect(scrollToIndex).toHaveBeenCalledTimes(1);
  layOut(390, 155);
  expect(scrollToIndex).toHaveBeenCalledTimes(2);
});
