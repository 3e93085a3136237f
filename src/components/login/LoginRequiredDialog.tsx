import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { NoInternetConnectionDialog } from 'src/components/dialogs/NoInternetConnectionDialog';
import { useReachability } from 'src/platform/reachability';
import type { ContentMetadata } from 'src/services/content/types';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import { replaceCurrentScreen } from 'src/services/navigation/navigation';
import { selectIfGeoblocked } from 'src/store/user/selectors';
import { useNewRelicContentData } from 'src/tracking/monitoring/useNewRelicContentData';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { useLogIn } from './useLogIn';

export interface LoginRequiredDialogParams {
  show?: boolean;
  /** The route that opens on cancel, if there is no screen to go back to. */
  customBackRoute?: string;
}

interface LoginRequiredDialogProps {
  show?: boolean;
  /** Passed by the navigator if the dialog is opened as a screen. */
  route?: { params?: LoginRequiredDialogParams };
  onCancel?: (show: false) => void;
  /**
   * Called when the user chooses to log in. The caller can then remember what the user wanted to do, and continue it
   * after the login.
   */
  onPressActionItem?: () => void;
  /** What the user tried to open. The error report names it. */
  item?: ContentMetadata;
}

const { AP08, AP10 } = APPLICATION_ERRORS;

/** Asks guests to sign in, and tells geo-blocked users why they can't continue. */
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
  const logIn = useLogIn();
  const navigation = useNavigation();

  const cancel = () => {
    const backRoute = route?.params?.customBackRoute;
    if (onCancel) onCancel(false);
    else if (backRoute && !navigation.canGoBack()) replaceCurrentScreen(backRoute);
    else leaveScreen(navigation);
  };

  const logInAndContinue = () => {
    onPressActionItem?.();
    void logIn();
  };

  if (!show && !route?.params?.show) return null;
  if (isConnected === false) {
    return <NoInternetConnectionDialog shouldReport={shouldReport} setShouldReport={setShouldReport} />;
  }
  if (isGeoblocked) return <GeoblockedDialog item={item} onLeave={cancel} />;
  return (
    <DialogView
      title={AP10.messageExtra1}
      description={AP10.messageExtra2}
      showTappableErrorURL
      actionButtonTitle={UI_TEXT_KEYS.LOGIN}
      actionButtonOnPress={logInAndContinue}
      cancelButtonTitle={SHARED_TEXT_KEYS.CANCEL_BUTTON}
      cancelButtonOnPress={cancel}
      cancelButtonBordered
    />
  );
}

function GeoblockedDialog({ item, onLeave }: { item?: ContentMetadata; onLeave: () => void }) {
  const { newRelicContentData } = useNewRelicContentData(item);
  return (
    <DialogView
      {...errorDialogProps(AP08)}
      showTappableErrorURL
      actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
      actionButtonOnPress={onLeave}
      contentData={item && newRelicContentData}
    />
  );
}
