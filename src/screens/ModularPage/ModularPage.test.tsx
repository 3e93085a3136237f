import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { screen } from '@testing-library/react-native';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { showComponent } from 'src/components/testing/showComponent';
import { ModularPage } from './ModularPage';

const STATUS_BAR = 47;
const HEADER_BAR = 48;

const navigation = { setOptions: () => {}, isFocused: () => true, addListener: () => () => {} } as never;

test.each([
  ['gallery, which leaves room for the header,', 'GALLERY', STATUS_BAR],
  ['first row', 'PORTRAIT', STATUS_BAR + HEADER_BAR],
])("a tab's %s starts below a phone's status bar", (_first, type, top) => {
  const modules = [{ id: 'first', module: 'STRIPE', type, items: [] }];
  const params = { isRoot: true, moduleConfig: { id: 'home', title: 'Home', modules } };
  const route = { key: 'home', name: 'MODULAR_ROOT', params } as never;
  showComponent(
    <SafeAreaInsetsContext value={{ top: STATUS_BAR, bottom: 0, left: 0, right: 0 }}>
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>
          <ModularPage navigation={navigation} route={route} />
        </NavigationRouteContext>
      </NavigationContext>
    </SafeAreaInsetsContext>,
  );
  const page = screen.UNSAFE_getAllByType(ScrollView)[0];
  expect(StyleSheet.flatten(page?.props.contentContainerStyle)).toMatchObject({ paddingTop: top });
});
