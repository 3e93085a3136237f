import { NavigationContainer, NavigationContext } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { navigationRef } from 'src/services/navigation/navigation';

/** For tests with navigators of their own: takes the place of the navigation that `showComponent` only pretends. */
export const RealNavigation = ({ children }: { children: ReactNode }) => (
  <NavigationContext value={undefined}>
    <NavigationContainer ref={navigationRef as never}>{children}</NavigationContainer>
  </NavigationContext>
);
