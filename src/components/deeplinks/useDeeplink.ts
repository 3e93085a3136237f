import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { useDetailPageDataManager } from 'src/components/data/useDetailPageDataManager';
import { useStripeDataManager } from 'src/components/data/useStripeDataManager';
import type { DataSource } from 'src/config/types';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { ContentMetadata } from 'src/services/content/types';
import { getCurrentRoute } from 'src/services/navigation/navigation';
import { type RouteParams, SCREEN } from 'src/services/navigation/screens';
import { createDeeplinkHandler } from './deeplinkHandler';

const NOW_NEXT: DataSource = { Service: 'Tv', request: { method: 'tv_program_now_next' } };
/**
 * How many channels to request: more than exist, so that the response contains all of them. A link can lead to any
 * channel.
 */
const ALL_CHANNELS = 1000;

const START_UP_SCREENS: readonly (string | undefined)[] = [SCREEN.PERSONALIZE_SCREEN, SCREEN.WELCOME_SCREEN];

/**
 * Returns the functions that follow `tavorin://` links. The links open in the tab of the calling screen. In welcome
 * mode, links neither load nor play anything. The functions stay the same as long as the screen is mounted.
 */
export function useDeeplink(isWelcomeMode = false) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { getDetailsData, error } = useDetailPageDataManager();
  const { getStripeData, error: stripeError } = useStripeDataManager();

  // These functions always use the latest state: a link may be followed right after a profile was chosen, and its
  // content must be requested for that profile.
  const getDetails = useStableCallback((item: ContentMetadata) => getDetailsData({ item }));
  const getChannels = useStableCallback(() =>
    getStripeData({ datasource: NOW_NEXT, limit: ALL_CHANNELS }).then(
      (channels) => channels?.items,
      () => undefined,
    ),
  );

  const handler = useMemo(
    () =>
      createDeeplinkHandler({
        navigation,
        tabPage: tabPageOf(navigation),
        backRoute: START_UP_SCREENS.includes(getCurrentRoute()?.name) ? SCREEN.ROOT : undefined,
        isWelcomeMode,
        getDetails,
        getChannels,
      }),
    [navigation, isWelcomeMode],
  );
  return { ...handler, error, stripeError };
}

/** Returns the id of the page with which the current tab begins. */
function tabPageOf(navigation: Pick<NavigationProp<ParamListBase>, 'getState'>): string | undefined {
  const params: RouteParams | undefined = navigation.getState()?.routes[0]?.params;
  return params?.moduleConfig?.id;
}
