import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector, useStore } from 'react-redux';
import { withErrorBoundary } from 'src/components/errorBoundary/withErrorBoundary';
import { useBackHandler } from 'src/components/header/useBackHandler';
import { commonStyles } from 'src/components/theme/commonStyles';
import { COLOR } from 'src/config/colors';
import { CCQCcPageIntent } from 'src/config/libraryAliases';
import { useDeviceInfo } from 'src/services/device/deviceInfo';
import { SCREEN } from 'src/services/navigation/screens';
import { generateSSOUri, parseURLParams } from 'src/services/signOn/signOnAddresses';
import { loadApiConfig } from 'src/store/config/actions';
import { selectEnvConfig, selectPageConfigByIntent } from 'src/store/config/selectors';
import type { ClientStore } from 'src/store/core/store';
import { setSsoAuthData } from 'src/store/user/actions';
import { selectSSOAuthData } from 'src/store/user/selectors';
import { useTrackingWithTimeout } from 'src/tracking/context/useTrackingWithTimeout';
import { SWRVE_PAGE_VIEW } from 'src/tracking/events/eventNames';
import { readSignOnResponse } from './signOn/readSignOnResponse';
import { SignOnWebPage } from './signOn/SignOnWebPage';
import { useReplaceOnce } from './signOn/useReplaceOnce';
import type { StartUpScreenProps } from './startUpNavigation';

/**
 * How long a page must stay open to count as viewed. The sign-on service redirects a few times, and these pages must
 * not count.
 */
const PAGE_VIEW_MS = 1000;
const selectPage = selectPageConfigByIntent(CCQCcPageIntent.LOGIN.name);

export const SSOLoginPage = withErrorBoundary(function SSOLoginPage({ navigation }: StartUpScreenProps) {
  const { dispatch, getState } = useStore() as ClientStore;
  const { deviceLanguage } = useDeviceInfo();
  const pageTitle = useSelector(selectPage)?.title;
  const trackLater = useTrackingWithTimeout();
  const replace = useReplaceOnce(navigation);

  const [request] = useState(() => {
    const url = generateSSOUri(deviceLanguage, selectEnvConfig(getState()));
    const { state, client_id } = parseURLParams(url);
    return { url, state: String(state ?? ''), clientId: String(client_id ?? '') };
  });

  const leave = useCallback(() => {
    replace(SCREEN.WELCOME_SCREEN);
    return true;
  }, [replace]);
  useBackHandler(leave);

  const onUrlChange = (url: string) => {
    const storedCode = selectSSOAuthData(getState())?.code;
    const response = readSignOnResponse(url, { ...request, storedCode });
    if (!response) return;
    if (response.isGuest) {
      replace(SCREEN.PERSONALIZE_SCREEN, { isGuest: true });
      return;
    }
    dispatch(setSsoAuthData(response.ssoData));
    // The bootstrap logs the user in. For that it needs the API addresses for signed-in users.
    dispatch(loadApiConfig(false));
    replace(SCREEN.PERSONALIZE_SCREEN, { shouldRedirect: true });
  };

  return (
    <SafeAreaView style={[commonStyles.flex, styles.page]}>
      <SignOnWebPage
        url={request.url}
        backgroundColor={COLOR.background}
        onUrlChange={onUrlChange}
        onLoadStart={() => trackLater(PAGE_VIEW_MS, SWRVE_PAGE_VIEW, { page_name: pageTitle })}
        onLeave={leave}
      />
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({ page: { backgroundColor: COLOR.background } });
