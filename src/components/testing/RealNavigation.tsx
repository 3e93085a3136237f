import { NavigationContainer, NavigationContext } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { navigationRef } from 'src/services/navigation/navigation';

/** For tests that render navigators of their own. It replaces the mocked navigation of `showComponent`. */
export const RealNavigation = ({ children }: { children: ReactNode }) => (
  <NavigationContext value={undefined}>
    <NavigationContainer ref={navigationRef as never}>{children}</NavigationContainer>
  </NavigationContext>
);
