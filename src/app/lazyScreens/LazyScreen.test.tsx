import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { SCREEN } from 'src/services/navigation/screens';
import { rootRoutes, tabRoutes } from '../screens';
import { LazyScreen } from './LazyScreen';
import { lazyScreens } from './lazyScreens';
import * as loader from './loadLazyScreens';

jest.mock('src/screens/Settings/AboutPage', () => ({ AboutPage: () => mockAbout }));
const mockAbout = <Text>About</Text>;

const lazyRoutes = [...rootRoutes, ...tabRoutes(false)].filter(({ getComponent }) => getComponent() === LazyScreen);

test.each(lazyRoutes)('the route $name has its screen', ({ name }) => {
  expect(lazyScreens[name]?.()).toEqual(expect.any(Function));
});

test('a screen that fails to load shows an error, and appears after a successful retry', async () => {
  const load = jest.spyOn(loader, 'loadLazyScreens').mockRejectedValueOnce(new Error('offline'));
  showComponent(<LazyScreen route={{ name: SCREEN.ABOUT }} />);
  screen.getByRole('progressbar');
  fireEvent.press(await screen.findByText('Retry'));
  expect(load).toHaveBeenCalledTimes(2);
  await screen.findByText('About');
});
