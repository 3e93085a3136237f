import { fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { RemovalSheet } from './RemovalSheet';
import { removalOptionsOf } from './removalOptions';

test.each([
  ['film', 'other', 'VOD', ['asset']],
  ['episode on demand', 'episode', 'VOD', ['asset', 'series']],
  ['match on television', 'other', 'EPG', ['airing']],
  ['episode on television', 'episode', 'EPG', ['airing', 'series']],
])('the position of a %s is removed as the player has saved it', (_kind, type, item_type, removed) => {
  expect(removalOptionsOf({ type, item_type })?.map((option) => option.type)).toEqual(removed);
});

test('a screen reader’s user can close the sheet without removing anything', () => {
  const [onChoose, onClose] = [jest.fn(), jest.fn()];
  showComponent(
    <RemovalSheet
      options={removalOptionsOf({ type: 'other' }) ?? []}
      pageStyle={DEFAULT_PAGE_STYLING}
      onChoose={onChoose}
      onClose={onClose}
    />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect([onChoose.mock.calls.length, onClose.mock.calls.length]).toEqual([0, 1]);
});
