import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { NoInternetConnectionDialog } from 'src/components/dialogs/NoInternetConnectionDialog';
import { isIos } from 'src/platform/os';
import { useReachability } from 'src/platform/reachability';
import { AppleTVProviderSSO } from 'src/platform/tvProvider';
import type { ContentMetadata } from 'src/services/content/types';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import { replaceCurrentScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { logout } from 'src/store/user/actions';
import { selectIfGeoblocked } from 'src/store/user/selectors';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

export interface LoginRequiredDialogParams {
  show?: boolean;
  /** What cancelling leads to, where there is nothing to go back to. */
  customBackRoute?: string;
}

interface LoginRequiredDialogProps {
  show?: boolean;
  /** Given when the dialog is a screen of its own. */
  route?: { params?: LoginRequiredDialogParams };
  onCancel?: (show: false) => void;
  /** Keeps the interrupted action for after the sign-in. */
  onPressActionItem?: () => void;
  /** What the user tried to open: named in the error's record. */
  item?: ContentMetadata;
}

const { AP08, AP10 } = APPLICATION_ERRORS;

/** Tells geo-blocked users why they can't continue, and offers guests to sign in. */
export function LoginRequiredDialog({
  show = false,
  route,
  onCancel,
  onPressActionItem,
  item,
}: LoginRequiredDialogProps) {
  const [shouldReport, setShouldReport] = useState(true);
  const { isConnected } = useReachability();
  const isGeoblocked = useSelector(selectIfGeoblocked);
  const dispatch = useDispatch();
  const navigation = useNavigation();

  const cancel = () => {
    if (onCancel) onCancel(false);
    else if (route?.params?.customBackRoute) replaceCurrentScreen(route.params.customBackRoute);
    else leaveScreen(navigation);
  };

  const logIn = async () => {
    onPressActionItem?.();
    dispatch(logout());
    const signOnScreen = await chooseSignOnScreen();
    if (signOnScreen) replaceCurrentScreen(signOnScreen);
  };

  if (isConnected === false) {
    return <NoInternetConnectionDialog shouldReport={shouldReport} setShouldReport={setShouldReport} />;
  }
  if (!show && !route?.params?.show) return null;
  if (isGeoblocked) {
    return (
      <DialogView
        {...errorDialogProps(AP08)}
        showTappableErrorURL
        actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
        actionButtonOnPress={cancel}
        contentData={item && { assetName: `[${item.id}] ${item.title ?? ''}` }}
      />
    );
  }
  return (
    <DialogView
      title={AP10.messageExtra1}
      description={AP10.messageExtra2}
      showTappableErrorURL
      actionButtonTitle={UI_TEXT_KEYS.LOGIN}
      actionButtonOnPress={logIn}
      cancelButtonTitle={SHARED_TEXT_KEYS.CANCEL_BUTTON}
      cancelButtonOnPress={cancel}
      cancelButtonBordered
    />
  );
}

/** On iOS the TV provider can sign the user on. Without the user's permission for that, no screen opens. */
async function chooseSignOnScreen(): Promise<SCREEN | undefined> {
  if (!isIos()) return SCREEN.SSO_LOGIN;
  try {
    return (await AppleTVProviderSSO.checkAccessStatus(true)) ? SCREEN.TV_PROVIDER_SSO_LOGIN : undefined;
  } catch {
    return SCREEN.SSO_LOGIN;
  }
}
