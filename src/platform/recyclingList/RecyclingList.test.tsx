import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { RecyclingList } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function layOut(width: number) {
  fireEvent(screen.UNSAFE_getByType(ScrollView), 'layout', { nativeEvent: { layout: { width, height: 0 } } });
  act(() => jest.runOnlyPendingTimers());
}

// In tests, all sizes are 0 until an event sets them, as on a hidden page of a phone.
test('a list on a hidden page loads more only once the page is visible', () => {
  const onEndReached = jest.fn();
  render(
    <RecyclingList
      data={['Isfjorden', 'Nordnatt']}
      keyExtractor={(title) => title}
      renderItem={({ item }) => <Text>{item}</Text>}
      estimatedItemSize={130}
      onEndReached={onEndReached}
    />,
  );
  layOut(0);
  expect(onEndReached).not.toHaveBeenCalled();

  layOut(390);
  expect(onEndReached).toHaveBeenCalledTimes(1);
});
