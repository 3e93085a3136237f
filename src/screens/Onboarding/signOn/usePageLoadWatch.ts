import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import { APPLICATION_ERRORS, type ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import { useTranslate } from 'src/services/locale/useTranslate';
import { selectTimeoutLimit } from 'src/store/config/routeSelectors';
import { getNewRelicError } from 'src/tracking/monitoring/getNewRelicError';

/** Gives the loaded page time to render before it becomes visible. */
const REVEAL_MS = 500;

/**
 * Returns whether the page in a web view is visible or has failed to load, and the event handlers for the web view.
 * After a failure, `hasFailed` stays true even if the web view then loads another page.
 */
export function usePageLoadWatch() {
  const translate = useTranslate();
  const timeoutMs = useSelector(selectTimeoutLimit);
  const [hasFailed, setHasFailed] = useState(false);
  const [errorRecord, setErrorRecord] = useState<ApplicationErrorRecord>(APPLICATION_ERRORS.AA01);
  const [isRevealed, setIsRevealed] = useState(false);
  const loadTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const revealTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const onLoadStart = useLatestFunction(() => {
    clearTimeout(loadTimer.current);
    loadTimer.current = setTimeout(() => setHasFailed(true), timeoutMs);
  });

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
    hasFailed,
    errorRecord,
    isPageVisible: isRevealed && !hasFailed,
    onLoadStart,
    onLoad() {
      revealTimer.current = setTimeout(() => setIsRevealed(true), REVEAL_MS);
    },
    onLoadEnd: () => clearTimeout(loadTimer.current),
    onError(code: number) {
      setHasFailed(true);
      setErrorRecord(getNewRelicError({ code }, translate));
    },
    onHttpError: () => setHasFailed(true),
  };
}
