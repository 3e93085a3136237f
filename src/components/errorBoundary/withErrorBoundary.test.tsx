import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { TileBoundary } from './TileBoundary';
import { withErrorBoundary } from './withErrorBoundary';

function Broken(): never {
  throw new TypeError('no page');
}

test('a screen that throws is replaced by an error dialog, which leads back to the previous screen', () => {
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {});
  const Screen = withErrorBoundary(Broken);
  const { navigation } = showComponent(<Screen />);
  screen.getByText('Error Code: AG99 - TypeError: no page');
  expect(logged).toHaveBeenCalledWith('Component Broken has an error');
  fireEvent.press(screen.getByText('OK'));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  navigation.canGoBack.mockReturnValue(false);
  fireEvent.press(screen.getByText('OK'));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  logged.mockRestore();
});

const Tile = ({ title }: { title: string | null }) => <Text>{title!.toUpperCase()}</Text>;

test('a tile that throws leaves only its own place empty, until that place gets another item', () => {
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const row = (...titles: (string | null)[]) => (
    <>
      {titles.map((title, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lists reuse their cells
        <TileBoundary key={place} item={title}>
          <Tile title={title} />
        </TileBoundary>
      ))}
    </>
  );
  const { rerender } = showComponent(row('one', null));
  screen.getByText('ONE');
  rerender(row('one', 'two'));
  screen.getByText('TWO');
  jest.restoreAllMocks();
  logged.mockRestore();
});
