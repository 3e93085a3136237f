import { rootScreens } from './rootScreens';

test.each(rootScreens)('the route $name has its screen', ({ getComponent }) => {
  expect(typeof getComponent()).toBe('function');
});
