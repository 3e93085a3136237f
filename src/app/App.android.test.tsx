import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigateToScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { startStore } from 'src/store/testing/startStore';
import { App } from './App';

const MockStack = createStackNavigator();
const MockPage = ({ route }: { route: { name: string } }) => <Text>{route.name}</Text>;
jest.mock('./RootNavigator', () => ({
  RootNavigator: () => (
    <MockStack.Navigator screenOptions={{ headerShown: false }}>
      <MockStack.Screen name="SPLASH_ANIMATION_SCREEN" component={MockPage} />
      <MockStack.Screen name="PERSONALIZE_SCREEN" component={MockPage} />
    </MockStack.Navigator>
  ),
}));

test('a client still opens pages if Android has started it anew and removes the old views only afterwards', async () => {
  startStore({}, {});
  const client = <App persistor={{ restored: Promise.resolve() }} />;
  const old = render(client);
  await old.findByText(SCREEN.SPLASH_ANIMATION_SCREEN);
  const restarted = render(client);
  await restarted.findByText(SCREEN.SPLASH_ANIMATION_SCREEN);
  old.unmount();
  act(() => navigateToScreen(SCREEN.PERSONALIZE_SCREEN));
  await restarted.findByText(SCREEN.PERSONALIZE_SCREEN);
});
