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
 * Reports a shown error to monitoring: once per error, however often its dialog is drawn. It draws nothing. A dialog
 * without a report must not read what this one does: the client's last dialog shows when just that can't be read.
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
