import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import { Env } from 'src/environments/env';
import { isIos } from 'src/platform/os';
import { AppleTVProviderSSO } from 'src/platform/tvProvider';
import { SCREEN } from 'src/services/navigation/screens';
import type { ClientStore } from 'src/store/core/store';
import { selectUserSelectedEnv } from 'src/store/user/selectors';
import type { StartUpScreenProps } from '../startUpNavigation';

/** Returns a function that opens the next screen after a start without a session. */
export function useSplash({ navigation }: StartUpScreenProps) {
  const { getState } = useStore() as ClientStore;

  // This screen stays mounted while the next one fades in. It must not react to the configuration that the next screen
  // loads.
  const hasLeft = useRef(false);

  const handleToWelcomeScreen = useCallback(async () => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    // The TV providers only work with the production environment.
    const mayCheckProvider = isIos() && selectUserSelectedEnv(getState()) === Env.PROD;
    const isGranted = mayCheckProvider && (await AppleTVProviderSSO.checkAccessStatus(false).catch(() => false));
    navigation.reset({
      index: 0,
      routes: [
        isGranted
          ? { name: SCREEN.TV_PROVIDER_SSO_LOGIN, params: { fromSplash: true } }
          : { name: SCREEN.WELCOME_SCREEN },
      ],
    });
  }, [navigation, getState]);

  return { handleToWelcomeScreen };
}
