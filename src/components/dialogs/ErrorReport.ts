import { useEffect } from 'react';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import type { ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import { translate } from 'src/services/locale/translationSetup';
import { recordError } from 'src/tracking/monitoring/recordError';
import { useNewRelicBase } from 'src/tracking/monitoring/useNewRelicBase';

interface ErrorReportProps {
  error: ApplicationErrorRecord;
  contentData?: object;
}

/**
 * Reports an error to monitoring, once per error, and renders nothing. `DialogView` renders this component only if it
 * has an error to report, because the component reads the user's data from the store. After the whole app has failed,
 * `RestartBoundary` shows a `DialogView` without a report: that data may be the cause of the failure.
 */
export function ErrorReport({ error, contentData }: ErrorReportProps) {
  const monitoring = useNewRelicBase();
  const report = useLatestFunction(
    ({ message, messageExtra1, messageExtra2, messageErrorCode }: ApplicationErrorRecord) =>
      recordError(message, translate(messageExtra1), translate(messageExtra2), messageErrorCode, {
        ...monitoring.newRelicBase,
        ...contentData,
      }),
  );
  useEffect(() => report(error), [error]);
  return null;
}
