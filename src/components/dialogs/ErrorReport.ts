import { useEffect } from 'react';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import { translate } from 'src/services/locale/translationSetup';
import { recordError } from 'src/tracking/monitoring/recordError';
import { useNewRelicBase } from 'src/tracking/monitoring/useNewRelicBase';

interface ErrorReportProps {
  error: ApplicationErrorRecord;
  contentData?: object;
}

/**
 * Reports an error to monitoring, once per error, and renders nothing. This is a component of its own because it reads
 * the user's data from the store. Those data may be the cause when the whole app fails. The dialog of `RestartBoundary`
 * therefore has no error to report, and doesn't render this component.
 */
export function ErrorReport({ error, contentData }: ErrorReportProps) {
  const monitoring = useNewRelicBase();
  const report = useStableCallback(
    ({ message, messageExtra1, messageExtra2, messageErrorCode }: ApplicationErrorRecord) =>
      recordError(message, translate(messageExtra1), translate(messageExtra2), messageErrorCode, {
        ...monitoring.newRelicBase,
        ...contentData,
      }),
  );
  useEffect(() => report(error), [error]);
  return null;
}
