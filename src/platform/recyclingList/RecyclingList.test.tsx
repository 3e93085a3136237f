import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { RecyclingList } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function layOut(width: number) {
  fireEvent(screen.UNSAFE_getByType(ScrollView), 'layout', { nativeEvent: { layout: { width, height: 0 } } });
  act(() => jest.runOnlyPendingTimers());
}

// The presets measure nothing, as phones do on a hidden page.
test('a list on a hidden page asks for more only once it shows', () => {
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
