import { laterScreens } from './laterScreens/laterScreens';
import { screens } from './screens';

test.each(screens.map((screen) => [screen.name, screen] as const))('the screen %s exists', (name, { load }) => {
  const getScreen = load ?? laterScreens[name];
  expect(getScreen?.()).toEqual(expect.any(Function));
});
