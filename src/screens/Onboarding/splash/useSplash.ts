import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import { Env } from 'src/environments/env';
import { isIos } from 'src/platform/os';
import { AppleTVProviderSSO } from 'src/platform/tvProvider';
import { SCREEN } from 'src/services/navigation/screens';
import type { ClientStore } from 'src/store/core/store';
import { selectUserSelectedEnv } from 'src/store/user/selectors';
import type { StartUpScreenProps } from '../startUpNavigation';

/** Where a start without a session continues. */
export function useSplash({ navigation }: StartUpScreenProps) {
  const { getState } = useStore() as ClientStore;

  // This screen still runs while the next one fades in, and must not react to that one's configuration request.
  const hasLeft = useRef(false);

  const handleToWelcomeScreen = useCallback(async () => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    // Only production knows the TV providers.
    const mayAskProvider = isIos() && selectUserSelectedEnv(getState()) === Env.PROD;
    const isGranted = mayAskProvider && (await AppleTVProviderSSO.checkAccessStatus(false).catch(() => false));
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
