import type { ApplicationErrorRecord } from 'src/services/errors/applicationErrors';

/** Returns the props with which `DialogView` shows a known error and reports it to monitoring. */
export const errorDialogProps = (error: ApplicationErrorRecord) => ({
  title: error.messageExtra1,
  description: error.description ?? error.messageExtra2,
  errorCode: error.messageErrorCode,
  errorToReport: error,
});
