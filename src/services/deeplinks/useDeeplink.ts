import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect, useMemo, useRef, useState } from 'react';

import { useDetailPageDataManager } from 'src/services/data-manager/hooks/useDetailPageDataManager';
import { getCurrentRoute } from 'src/services/navigation/navigation';
import { MODULE_MAIN_MENU_HOME_SCREEN_NAME, type RouteParams, SCREEN } from 'src/services/navigation/screens';
import { createDeeplinkHandler } from './deeplinkHandler';

const START_UP_SCREENS: readonly (string | undefined)[] = [SCREEN.PERSONALIZE_SCREEN, SCREEN.WELCOME_SCREEN];

/**
 * Follows the client's own links. They open in the tab of the calling screen. In welcome mode nothing is fetched or
 * played. The functions stay the same for as long as the screen lives.
 */
export function useDeeplink(isWelcomeMode = false) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { getDetailsData, error } = useDetailPageDataManager();
  const [stripeError, setStripeError] = useState<unknown>();

  // A link may be followed right after a profile was chosen: its details are asked for that profile.
  const latestGetDetails = useRef(getDetailsData);
  useEffect(() => {
    latestGetDetails.current = getDetailsData;
  }, [getDetailsData]);

  const handler = useMemo(
    () =>
      createDeeplinkHandler({
        navigation,
        tab: tabOf(navigation),
        backRoute: START_UP_SCREENS.includes(getCurrentRoute()?.name) ? SCREEN.ROOT : undefined,
        isWelcomeMode,
        getDetails: (item) => latestGetDetails.current({ item }),
        onChannelsError: setStripeError,
      }),
    [navigation, isWelcomeMode],
  );
  return { ...handler, error, stripeError };
}

/** A tab's stack starts with its main-menu page, whose title is the tab's name. */
function tabOf(navigation: Pick<NavigationProp<ParamListBase>, 'getState'>): string {
  const params: RouteParams | undefined = navigation.getState()?.routes[0]?.params;
  return params?.moduleConfig?.title || MODULE_MAIN_MENU_HOME_SCREEN_NAME;
}
