import { useEffect } from 'react';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import type { ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import { translate } from 'src/services/locale/translationSetup';
import { recordError } from 'src/tracking/monitoring/recordError';
import { useNewRelicBase } from 'src/tracking/monitoring/useNewRelicBase';

/** Reports a shown error to monitoring: once per error, however often its dialog is drawn. */
export function useErrorReport(error: ApplicationErrorRecord | undefined, contentData?: object) {
  const monitoring = useNewRelicBase();
  const report = useLatestFunction(
    ({ message, messageExtra1, messageExtra2, messageErrorCode }: ApplicationErrorRecord) =>
      recordError(message, translate(messageExtra1), translate(messageExtra2), messageErrorCode, {
        ...monitoring.newRelicBase,
        ...contentData,
      }),
  );
  useEffect(() => {
    if (error) report(error);
  }, [error]);
}
