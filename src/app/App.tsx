import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { GdprService } from 'src/app/watchers/GdprService';
import { initAnalytics } from 'src/app/watchers/screenAnalytics';
import { ActionBannerProvider } from 'src/components/banner/ActionBannerProvider';
import { commonStyles } from 'src/components/theme/commonStyles';
import { backgroundTransparent } from 'src/config/colors';
import { connectNavigation } from 'src/services/navigation/navigation';
import { lockToDefaultOrientation } from 'src/services/orientation/lockOrientation';
import { store } from 'src/store/core/store';
import type { Persistor } from 'src/store/persistence/createPersistor';
import { TrackingContextProvider } from 'src/tracking/context/TrackingContextProvider';
import { documentTitle } from './documentTitle';
import { PersistenceGate } from './PersistenceGate';
import { RestartBoundary } from './RestartBoundary';
import { RootNavigator } from './RootNavigator';
import { StatusBar } from './StatusBar';
import { useScreenLog } from './useScreenLog';

const theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: backgroundTransparent(1) },
};

export function App({ persistor }: { persistor: Persistor }) {
  const onNavigation = useScreenLog();

  useEffect(() => {
    lockToDefaultOrientation();
    initAnalytics();
  }, []);

  return (
    <Provider store={store as never}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <RestartBoundary>
          <PersistenceGate persistor={persistor}>
            <TrackingContextProvider>
              <GestureHandlerRootView style={commonStyles.flex}>
                <ActionBannerProvider>
                  <StatusBar />
                  <NavigationContainer
                    ref={connectNavigation as never}
                    theme={theme}
                    documentTitle={{ formatter: documentTitle }}
                    onStateChange={onNavigation}
                  >
                    <RootNavigator />
                  </NavigationContainer>
                  <GdprService />
                </ActionBannerProvider>
              </GestureHandlerRootView>
            </TrackingContextProvider>
          </PersistenceGate>
        </RestartBoundary>
      </SafeAreaProvider>
    </Provider>
  );
}
