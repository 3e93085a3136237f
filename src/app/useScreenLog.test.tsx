import { CommonActions } from '@react-navigation/core';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { getCurrentRoute, navigateToScreen, navigationRef, prevNameRef } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { useScreenLog } from './useScreenLog';

const Stack = createStackNavigator();
const Nothing = () => null;

function Client() {
  return (
    <NavigationContainer ref={navigationRef} onStateChange={useScreenLog()}>
      <Stack.Navigator>
        {[SCREEN.ROOT, SCREEN.DETAILS, SCREEN.PLAYER].map((name) => (
          <Stack.Screen key={name} name={name} component={Nothing} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

test('the next episode changes the page below the player, but a link to another video is a navigation', async () => {
  render(<Client />);
  await act(async () => navigateToScreen(SCREEN.DETAILS, { item: { id: 'series' } }));
  const source = getCurrentRoute()?.key;
  await act(async () => navigateToScreen(SCREEN.PLAYER));
  await act(async () => navigationRef.dispatch({ ...CommonActions.setParams({ shownEpisode: { id: '2' } }), source }));
  expect(prevNameRef.current).toBe(SCREEN.DETAILS);
  await act(async () => navigateToScreen(SCREEN.PLAYER));
  expect(prevNameRef.current).toBe(SCREEN.PLAYER);
});
