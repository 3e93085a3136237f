import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigateToScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { App } from './App';
import { startClient } from './startClient';

jest.mock('src/platform/launchTime', () => ({
  getLaunchTime: (_key: string, callback: (time: string) => void) => callback('1000'),
}));

// This code loads three seconds after the start, when the test is over.
jest.mock('./lazyScreens/loadLazyScreens', () => ({ loadLazyScreens: async () => {} }));

const MockStack = createStackNavigator();
const MockPage = ({ route }: { route: { name: string } }) => <Text>{route.name}</Text>;
jest.mock('./RootNavigator', () => ({
  RootNavigator: () => (
    <MockStack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
      <MockStack.Screen name="SPLASH_ANIMATION_SCREEN" component={MockPage} />
      <MockStack.Screen name="PERSONALIZE_SCREEN" component={MockPage} />
    </MockStack.Navigator>
  ),
}));

test('the client still opens pages after Android has mounted it anew, and only its first start is measured', async () => {
  const measureStart = jest.spyOn(TimeTrackingService, 'startupTrackTime');
  const persistor = startClient();
  await persistor.restored;
  const client = <App persistor={persistor} />;
  const old = render(client);
  await old.findByText(SCREEN.SPLASH_ANIMATION_SCREEN);
  const restarted = render(client);
  await restarted.findByText(SCREEN.SPLASH_ANIMATION_SCREEN);
  // Android removes the old views only after the new ones have appeared.
  old.unmount();
  act(() => navigateToScreen(SCREEN.PERSONALIZE_SCREEN));
  await restarted.findByText(SCREEN.PERSONALIZE_SCREEN);
  expect(measureStart.mock.calls).toEqual([[1000]]);
});
