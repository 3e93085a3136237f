import { StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { memo, useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { DidBecomeForegroundService } from 'src/app/watchers/DidBecomeForegroundService';
import { RefreshTokenErrorDialog } from 'src/app/watchers/RefreshTokenErrorDialog';
import { useNavigationRoute } from 'src/app/watchers/useNavigationRoute';
import { useProgramsRectanglesUpdate } from 'src/app/watchers/useProgramsRectanglesUpdate';
import { useRefreshOnReturn } from 'src/app/watchers/useRefreshOnReturn';
import { useUpdateConfigByInterval } from 'src/app/watchers/useUpdateConfigByInterval';
import { useWarmStartTracker } from 'src/app/watchers/useWarmStartTracker';
import { useDeeplinkListener } from 'src/components/deeplinks/useDeeplinkListener';
import { useBackHandler } from 'src/components/header/useBackHandler';
import { usePaymentChecks } from 'src/components/payments/usePaymentChecks';
import { usePageStyleOfIntent } from 'src/components/theme/pageStyle';
import { CCQCcPageIntent } from 'src/config/libraryAliases';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import { navigateToScreen, navigationRef } from 'src/services/navigation/navigation';
import { navigationService } from 'src/services/navigation/navigationService';
import { SCREEN } from 'src/services/navigation/screens';
import { hidePlayer } from 'src/store/player/actions';
import { withForcedUpdate } from './forcedUpdate/withForcedUpdate';
import { LazyComponent } from './lazyScreens/LazyScreen';
import { ExitKidsModal } from './overlays/ExitKidsModal';
import { GenericError } from './overlays/GenericError';
import { LoadingModal } from './overlays/LoadingModal';
import { NoInternetConnectionModal } from './overlays/NoInternetConnectionModal';
import { rootRoutes, withoutAnimation } from './screens';
import { boundedCard } from './stacks/boundedCard';
import { restoreFocusListeners } from './stacks/restoreFocusListeners';

const Stack = createStackNavigator();
const screenOptions = { gestureEnabled: false, headerShown: false, animation: 'fade', cardStyle: boundedCard } as const;
const tabsRoute = {
  name: SCREEN.ROOT,
  getComponent: () => require('./tabs/TabNavigator').TabNavigator,
  options: withoutAnimation,
};

const goBackFromAnywhere = () => navigationRef.isReady() && leaveScreen(navigationRef);

/** The full-screen routes, the dialogs that can cover them, and the services that run as long as the client. */
export const RootNavigator = withForcedUpdate(
  memo(function RootStack() {
    return (
      <>
        <Stack.Navigator screenOptions={screenOptions} screenListeners={restoreFocusListeners}>
          {[...rootRoutes, tabsRoute].map((screen) => (
            <Stack.Screen key={screen.name} {...screen} />
          ))}
        </Stack.Navigator>
        <Watchers />
        <NoInternetConnectionModal />
        <GenericError />
        <CastDialog />
        <LoadingModal />
        <DidBecomeForegroundService />
        <RefreshTokenErrorDialog />
        <ExitKidsModal />
      </>
    );
  }),
);

/**
 * A component of its own, because these hooks make it render often during a start. In `RootStack`, they would also
 * render all screens again each time.
 */
function Watchers() {
  const dispatch = useDispatch();
  useNavigationRoute(navigationRef);
  useEffect(() => {
    navigationService.setNavigation({
      navigate: navigateToScreen,
      push: (name, params) => navigationRef.isReady() && navigationRef.dispatch(StackActions.push(name, params)),
    });
    return () => void dispatch(hidePlayer());
  }, [dispatch]);
  // Needed in browsers, where the Escape key acts as the back button. On phones, React Navigation already goes back.
  // The handler of an open screen is called first.
  useBackHandler(goBackFromAnywhere);
  useProgramsRectanglesUpdate();
  useUpdateConfigByInterval();
  useDeeplinkListener();
  useWarmStartTracker();
  useRefreshOnReturn();
  usePaymentChecks();
  return null;
}

function CastDialog() {
  const { bodyColor } = usePageStyleOfIntent(CCQCcPageIntent.TV_PLAYER);
  return <LazyComponent name="CAST_DIALOG" bodyColor={bodyColor} />;
}
