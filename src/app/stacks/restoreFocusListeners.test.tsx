import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';
import { RibbonTouchable } from 'src/components/rows/ribbon/RibbonTouchable';
import { RealNavigation } from 'src/components/testing/RealNavigation';
import { showComponent } from 'src/components/testing/showComponent';
import { restoreFocusListeners } from './restoreFocusListeners';

const Stack = createStackNavigator<Record<string, undefined>>();

const Page = ({ navigation }: any) => (
  <RibbonTouchable label="Isfjorden" onPress={() => navigation.navigate('film')}>
    <Text>tile</Text>
  </RibbonTouchable>
);
const Film = ({ navigation }: any) => <Text onPress={() => navigation.goBack()}>back</Text>;

test('after the way back, the focus of a screen reader is on the tile that had opened the page', () => {
  jest.useFakeTimers();
  const focus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent');
  showComponent(
    <RealNavigation>
      <Stack.Navigator screenListeners={restoreFocusListeners} screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="page" component={Page} />
        <Stack.Screen name="film" component={Film} />
      </Stack.Navigator>
    </RealNavigation>,
  );
  const tile = { measure() {} };
  fireEvent.press(screen.getByText('tile'), { currentTarget: tile });
  act(() => void jest.advanceTimersByTime(60_000));
  expect(focus).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('back'));
  act(() => void jest.advanceTimersByTime(2000));
  expect(focus.mock.calls).toEqual([[tile, 'focus']]);
  jest.useRealTimers();
});
