import type { ApplicationErrorRecord } from 'src/services/errors/applicationErrors';

/** The texts and the code of a known error, which the dialog also reports to monitoring. */
export const errorDialogProps = (error: ApplicationErrorRecord) => ({
  title: error.messageExtra1,
  description: error.messageExtra2,
  errorCode: error.messageErrorCode,
  errorToReport: error,
});
