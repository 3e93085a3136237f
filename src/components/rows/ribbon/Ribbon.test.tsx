import { screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { Ribbon } from './Ribbon';

const episodes = Array.from({ length: 400 }, (_, index) => ({
  id: `episode${index}`,
  type: 'other' as const,
  item_type: 'VOD' as const,
  title: `Episode ${index}`,
}));

test.each([
  ['late in a long row renders only the tiles there', 390, 390],
  ['near its beginning also renders the tiles before, because a short row never scrolls', 3, 0],
])('a row that opens %s', (_, initialScrollIndex, first) => {
  const card = { width: 200, marginRight: 8 };
  showComponent(
    <Ribbon
      items={episodes}
      moduleStyle={card}
      pageStyle={DEFAULT_PAGE_STYLING}
      initialScrollIndex={initialScrollIndex}
      forceFlatlist
    />,
  );
  const tiles = screen.getAllByTestId(/^card_/).map(({ props }) => props.testID);
  expect(tiles[0]).toBe(`card_${first}`);
  expect(tiles).toContain(`card_${initialScrollIndex}`);
  expect(tiles.length).toBeLessThan(20);
});
