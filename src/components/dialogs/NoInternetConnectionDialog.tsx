import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { LANGUAGE_KEYS } from 'src/components/textKeys/languageKeys';
import { useReachability } from 'src/platform/reachability';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';
import { DialogView } from './DialogView';
import { errorDialogProps } from './errorDialogProps';

interface NoInternetConnectionDialogProps {
  shouldReport: boolean;
  setShouldReport: (shouldReport: boolean) => void;
}

const { AN01 } = APPLICATION_ERRORS;

/** Drawn by its callers in place of their content for as long as there is no connection. The player shows its own. */
export function NoInternetConnectionDialog({ shouldReport, setShouldReport }: NoInternetConnectionDialogProps) {
  const { isConnected } = useReachability();
  const isPlayerVisible = useSelector(selectIfPlayerModalVisible);

  useEffect(() => {
    if (isConnected !== null && isConnected !== shouldReport) setShouldReport(isConnected);
  }, [isConnected, shouldReport, setShouldReport]);

  if (isPlayerVisible) return null;
  return (
    <DialogView
      {...errorDialogProps(AN01)}
      actionButtonTitle={LANGUAGE_KEYS.ALERT_NO_NETWORK_CONNECTION.TRY_AGAIN_BUTTON}
      actionButtonOnPress={liftFullscreenBlockOnly}
    />
  );
}

/** The connection comes back by itself; a button without any handler would leave the player held back. */
function liftFullscreenBlockOnly() {}
