import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { COLOR } from 'src/config/colors';
import { isIos } from 'src/platform/os';
import { useReachability } from 'src/platform/reachability';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { AppleTVProviderSSO } from 'src/platform/tvProvider';
import { logout, type ResettableNavigation } from 'src/store/user/actions';
import { selectIfLogoutRequestPending, selectSSOAuthData } from 'src/store/user/selectors';
import { SHARED_TEXT_KEYS as TEXTS } from 'src/translations/keys/sharedTextKeys';

interface LogoutDialogProps {
  navigation: ResettableNavigation;
  onClose: () => void;
}

const testIds = APPIUM_KEYS.SETTINGS;

/**
 * Asks for confirmation before the logout. Users who signed in through a TV provider on iOS can only sign out in the
 * device's settings.
 */
export function LogoutDialog({ navigation, onClose }: LogoutDialogProps) {
  const dispatch = useDispatch();
  const isLoggingOut = useSelector(selectIfLogoutRequestPending);
  const signOnClient = useSelector(selectSSOAuthData)?.client_id;
  const isOfTvProvider = isIos() && !!signOnClient?.includes('apple');
  useAutoClose(isLoggingOut, onClose);

  const unlessLoggingOut = (act: () => void) => () => {
    if (!isLoggingOut) act();
  };
  const look = {
    title: TEXTS.SCREEN_ALERT_LOGOUT_HEADER,
    titleTestId: testIds.LOGOUT_PAGE_TITLE,
    headerStyle: styles.title,
    cancelButtonBordered: true,
    cancelButtonOnPress: unlessLoggingOut(onClose),
  };
  if (isOfTvProvider) {
    return (
      <DialogView
        {...look}
        description={TEXTS.SCREEN_ALERT_LOGOUT_APPLE_SSO_SUBHEADER_IOS}
        actionButtonTitle={TEXTS.SCREEN_ALERT_LOGOUT_APPLE_SSO_SETTINGS_BUTTON_IOS}
        actionButtonOnPress={unlessLoggingOut(() => {
          AppleTVProviderSSO.initiateTVProviderLogout().catch(() => {});
          onClose();
        })}
        cancelButtonTitle={TEXTS.SCREEN_ALERT_LOGOUT_APPLE_SSO_CANCEL_BUTTON_IOS}
      />
    );
  }
  return (
    <DialogView
      {...look}
      description={TEXTS.SCREEN_ALERT_LOGOUT_SUBHEADER}
      actionButtonTitle={TEXTS.SCREEN_ALERT_LOGOUT_BUTTON}
      actionButtonTestId={testIds.LOGOUT_BUTTON}
      actionButtonOnPress={unlessLoggingOut(() => dispatch(logout(navigation)))}
      cancelButtonTitle={TEXTS.CANCEL_BUTTON}
      cancelButtonTestId={testIds.LOGOUT_CANCEL_BUTTON}
    />
  );
}

/**
 * Closes the dialog when the logout has finished. It also closes when the connection is lost, because another dialog
 * reports that.
 */
function useAutoClose(isLoggingOut: boolean, onClose: () => void) {
  const { isConnected } = useReachability();
  const wasLoggingOut = useRef(false);
  const close = useStableCallback(onClose);
  useEffect(() => {
    if (wasLoggingOut.current && !isLoggingOut) close();
    wasLoggingOut.current = isLoggingOut;
  }, [isLoggingOut]);
  useEffect(() => {
    if (isConnected === false) close();
  }, [isConnected]);
}

const styles = StyleSheet.create({
  title: { fontFamily: Fonts.main.extrabold, fontSize: 32, color: COLOR.highContrast },
});
