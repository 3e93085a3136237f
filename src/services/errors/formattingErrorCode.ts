import { NETWORK_ERROR_MESSAGE } from 'src/services/http/ApiError';
import { translate } from 'src/services/locale/translationSetup';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

export const ErrorCodeType = {
  APPLICATION: 'APPLICATION',
  BACKEND: 'BACKEND',
  PLAYBACK: 'PLAYBACK',
} as const;

export type ErrorCodeType = keyof typeof ErrorCodeType;

const codeLetters: Readonly<Record<ErrorCodeType, string>> = { APPLICATION: 'A', BACKEND: 'E', PLAYBACK: 'P' };

export interface FailedRequest {
  message?: string;
  response?: { status?: number; data?: { errorCode?: number } | null };
}

interface ShownError {
  errorType: ErrorCodeType;
  /** The digits of the client's own error code, such as "014". */
  errorCode?: string;
  serverError?: FailedRequest | null;
}

/**
 * The back end's error code, which is shown after the client's own one. Undefined for playback errors, and if the back
 * end could not be reached.
 */
function serverCodeOf(errorType: ErrorCodeType, serverError: ShownError['serverError']): number | undefined {
  if (errorType === ErrorCodeType.PLAYBACK) return undefined;
  if (errorType === ErrorCodeType.BACKEND && serverError?.message === NETWORK_ERROR_MESSAGE) return undefined;
  return serverError?.response?.data?.errorCode || serverError?.response?.status || undefined;
}

/** The code without a label, for dialogs that add the label themselves: "A014 - 1107". */
export function errorCodeWithServerCode({ errorType, errorCode = '000', serverError }: ShownError): string {
  const code = `${codeLetters[errorType]}${errorCode}`;
  const serverCode = serverCodeOf(errorType, serverError);
  return serverCode ? `${code} ${translate(UI_TEXT_KEYS.ERROR_CODE_SEPARATOR)} ${serverCode}` : code;
}

/**
 * The code line under an error message, such as "Error Code: A014 - 1107". Nothing in the client calls this function.
 */
export const formattingErrorCodeByType = (error: ShownError): string =>
  `${translate(UI_TEXT_KEYS.ERR_CODE)} ${errorCodeWithServerCode(error)}`;
