import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { type AppStateName, appState } from 'src/platform/appState';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { endsVisit } from 'src/platform/webView/endsVisit';
import { APPLICATION_ERRORS, type ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import { useTranslate } from 'src/services/locale/useTranslate';
import { selectTimeoutLimit } from 'src/store/config/routeSelectors';
import { getNewRelicError } from 'src/tracking/monitoring/getNewRelicError';

/** Gives the loaded page time to render before it becomes visible. */
const REVEAL_MS = 500;

/**
 * Returns whether the page in a web view is visible, the error if it has failed to load, and the event handlers for the
 * web view. The error stays even if the web view then loads another page.
 */
export function usePageLoadWatch() {
  const translate = useTranslate();
  const timeoutMs = useSelector(selectTimeoutLimit);
  const [errorRecord, setErrorRecord] = useState<ApplicationErrorRecord>();
  const [isRevealed, setIsRevealed] = useState(false);
  const loadTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const revealTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Android reports some failures twice: first the server's status, then a general code.
  const fail = (record: ApplicationErrorRecord) => setErrorRecord((first) => first ?? record);

  const onLoadStart = useStableCallback(() => {
    clearTimeout(loadTimer.current);
    loadTimer.current = setTimeout(() => fail(APPLICATION_ERRORS.AA01), timeoutMs);
  });

  // A link on the page may have opened another app, such as that of a bank. iOS has then reported the start of a load, but
  // reports no end.
  const onAppState = useStableCallback((state: AppStateName) => {
    if (state === 'background' && isRevealed) clearTimeout(loadTimer.current);
  });
  useEffect(() => appState.subscribe(onAppState), []);

  useEffect(() => {
    // Starts the time limit as soon as the screen opens. Android's web view only reports that it has started to load
    // when the server responds, which would be too late.
    onLoadStart();
    return () => {
      clearTimeout(loadTimer.current);
      clearTimeout(revealTimer.current);
    };
  }, []);

  return {
    errorRecord,
    isPageVisible: isRevealed && !errorRecord,
    onLoadStart,
    onLoad() {
      revealTimer.current = setTimeout(() => setIsRevealed(true), REVEAL_MS);
    },
    onLoadEnd: () => clearTimeout(loadTimer.current),
    onError: (code: number) => fail(getNewRelicError({ code }, translate)),
    onHttpError(status: number) {
      if (!endsVisit(status, isRevealed)) return;
      // The status is passed as a mere code. From the back end, 403 would mean that too many devices are in use.
      fail(getNewRelicError({ code: status, response: {} }, translate));
    },
  };
}
