import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useReachability } from 'src/platform/reachability';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { DialogView } from './DialogView';
import { errorDialogProps } from './errorDialogProps';
import { useIsFirstOfflineDialog } from './useIsFirstOfflineDialog';

interface NoInternetConnectionDialogProps {
  shouldReport: boolean;
  setShouldReport: (shouldReport: boolean) => void;
}

const { AN01 } = APPLICATION_ERRORS;

/**
 * Components render this dialog instead of their content while there is no connection. If several do so at once, only
 * one dialog is visible. While the player is open, none is visible, because the player shows its own message.
 */
export function NoInternetConnectionDialog({ shouldReport, setShouldReport }: NoInternetConnectionDialogProps) {
  const { isConnected } = useReachability();
  const isFirst = useIsFirstOfflineDialog();
  const isPlayerVisible = useSelector(selectIfPlayerModalVisible);

  useEffect(() => {
    if (isConnected !== null && isConnected !== shouldReport) setShouldReport(isConnected);
  }, [isConnected, shouldReport, setShouldReport]);

  if (isPlayerVisible || !isFirst) return null;
  return (
    <DialogView
      {...errorDialogProps(AN01)}
      actionButtonTitle={LANGUAGE_KEYS.ALERT_NO_NETWORK_CONNECTION.TRY_AGAIN_BUTTON}
      actionButtonOnPress={liftFullscreenBlockOnly}
    />
  );
}

/** Does nothing, but must exist: without a handler, a press would not allow full screen until the dialog disappears. */
function liftFullscreenBlockOnly() {}
