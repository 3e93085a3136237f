import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { useReachability } from 'src/platform/reachability';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import { APPLICATION_ERRORS, type ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import type { ApiError } from 'src/services/http/ApiError';
import { translate } from 'src/services/locale/translationSetup';
import { getCurrentRoute, navigationRef, reloadCurrentPage } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { TimeUnit } from 'src/services/time/TimeUnit';
import { setUnblockFullscreen } from 'src/store/player/actions';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';
import { handleRefreshToken, logout, resetErrorRefreshToken } from 'src/store/user/actions';
import { selectIfRefreshTokenRequestPending, selectRefreshTokenError } from 'src/store/user/selectors';
import { getNewRelicError } from 'src/tracking/monitoring/getNewRelicError';

const { AA04, AN01 } = APPLICATION_ERRORS;
const RETRY_DELAY_MS = TimeUnit.SECONDS.toMillis(1);

/** What a proxy hands on of the back end's answer may have another status: the code in the body is the back end's own. */
const statusOf = ({ response }: ApiError) => response?.data?.httpCode || response?.status;

/** A proxy may also refuse by itself, as when it is overloaded. It does so with a web page, and that ends no session. */
const isSessionRefused = (error: ApiError) =>
  [400, 401, 403].includes(statusOf(error) ?? 0) && !error.response?.headers['content-type']?.includes('html');

/**
 * Tells the user that the back end refuses to renew the session, then signs out. After any other failure the user stays
 * signed in, and the next request that needs a new token asks for one again.
 */
export function RefreshTokenErrorDialog() {
  const dispatch = useDispatch();
  const error = useSelector(selectRefreshTokenError);
  const isRefreshing = useSelector(selectIfRefreshTokenRequestPending);
  const isRetryAllowed = useRef(true);
  const [errorToReport, setErrorToReport] = useState<ApplicationErrorRecord>();
  const { isConnected } = useReachability();
  const isPlayerVisible = useSelector(selectIfPlayerModalVisible);

  const tellUnreached = useLatestFunction(() => {
    // A lost connection has a dialog of its own. A video goes on, and the player itself says when it can't.
    if (isConnected === false || isPlayerVisible) dispatch(resetErrorRefreshToken());
    else setErrorToReport(AN01);
  });

  useEffect(() => {
    if (!error) return;
    if (isSessionRefused(error)) {
      setErrorToReport(getNewRelicError(error, translate, true));
    } else if (isRetryAllowed.current && String(statusOf(error)).startsWith('5')) {
      // Once per run. A failed retry is stored as a new error and so comes by here again.
      isRetryAllowed.current = false;
      setTimeout(() => dispatch(handleRefreshToken(true)), RETRY_DELAY_MS);
    } else {
      tellUnreached();
    }
  }, [dispatch, error]);

  useEffect(() => {
    if (!errorToReport || error || isRefreshing) return;
    // A later refresh has succeeded, or the session is over: there is nothing left to sign out of.
    setErrorToReport(undefined);
    dispatch(setUnblockFullscreen());
  }, [dispatch, errorToReport, error, isRefreshing]);

  if (!errorToReport) return null;

  const close = () => {
    setErrorToReport(undefined);
    if (errorToReport !== AN01) {
      dispatch(logout(navigationRef, true, undefined, true));
      return;
    }
    // Another refresh may be under way by now.
    if (error) dispatch(resetErrorRefreshToken());
    // The start-up waits for this very refresh. Elsewhere the next call asks for another.
    if (getCurrentRoute()?.name === SCREEN.PERSONALIZE_SCREEN) reloadCurrentPage();
  };
  return (
    <DialogView
      {...errorDialogProps(errorToReport)}
      // The back end's own sentence, which monitoring gets, is in English.
      description={(errorToReport === AN01 ? AN01 : AA04).messageExtra2}
      errorCode={errorToReport.message}
      actionButtonTitle="OK_BUTTON"
      actionButtonOnPress={close}
      showTappableErrorURL
    />
  );
}
