import { stackScreens } from './stackScreens';

test.each(stackScreens(false).map(({ name, getComponent }) => [name, getComponent] as const))(
  'the screen %s exists',
  (_name, getComponent) => expect(getComponent()).toEqual(expect.any(Function)),
);
