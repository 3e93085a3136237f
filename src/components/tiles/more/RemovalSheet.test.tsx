import { fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { RemovalSheet } from './RemovalSheet';
import { optionMovie } from './removalOptions';

test('a screen reader’s user can close the sheet without removing anything', () => {
  const [onChoose, onClose] = [jest.fn(), jest.fn()];
  showComponent(
    <RemovalSheet options={optionMovie} pageStyle={DEFAULT_PAGE_STYLING} onChoose={onChoose} onClose={onClose} />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect([onChoose.mock.calls.length, onClose.mock.calls.length]).toEqual([0, 1]);
});
