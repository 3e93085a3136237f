import { lazyScreens } from './lazyScreens/lazyScreens';
import { screens } from './screens';

test.each(screens.map((screen) => [screen.name, screen] as const))('the screen %s exists', (name, { load }) => {
  const getScreen = load ?? lazyScreens[name];
  expect(getScreen?.()).toEqual(expect.any(Function));
});
