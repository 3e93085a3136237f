import { useEffect } from 'react';
import { failureKeyOf, type PlayerError, playerErrorRecordOf } from 'src/services/errors/playerErrors';
import { useTranslate } from 'src/services/locale/useTranslate';
import { recordError } from 'src/tracking/monitoring/recordError';

/** Reports an error once, when it appears. Errors without a code aren't reported. */
export function usePlayerErrorReport(error: PlayerError, attributes: Readonly<Record<string, unknown>> = {}) {
  const translate = useTranslate();
  const { errorCode, translationKey = '' } = playerErrorRecordOf(error) ?? {};
  const failureKey = String(failureKeyOf(error) ?? '');
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of the language or of the title is no new error
  useEffect(() => {
    if (errorCode) recordError(errorCode, translate(translationKey), failureKey, errorCode, attributes, true);
  }, [errorCode]);
}
