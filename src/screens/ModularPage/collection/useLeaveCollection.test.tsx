import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import * as navigation from 'src/services/navigation/navigation';
import type { ScreenNavigation } from '../../screenProps';
import { useLeaveCollection } from './useLeaveCollection';

const Stack = createStackNavigator();
let leave = () => {};

function Grid(props: { navigation: object }) {
  leave = useLeaveCollection(props.navigation as ScreenNavigation);
  return null;
}

test.each([
  ['another page', ['PAGE', 'DETAILS']],
  ['the first page of its tab', ['PAGE']],
])('a quick double press on the back button of a grid above %s leaves only the grid', (_what, below) => {
  const openHome = jest.spyOn(navigation, 'redirectTo');
  const routes = [...below, 'GRID'].map((name) => ({ name }));
  showComponent(
    <NavigationContainer ref={navigation.navigationRef} initialState={{ routes }}>
      <Stack.Navigator>
        <Stack.Screen name="PAGE">{() => null}</Stack.Screen>
        <Stack.Screen name="DETAILS">{() => null}</Stack.Screen>
        <Stack.Screen name="GRID" component={Grid} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => leave());
  act(() => leave());
  expect(navigation.navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(below);
  expect(openHome).not.toHaveBeenCalled();
});
