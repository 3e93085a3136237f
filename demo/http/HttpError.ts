/** The error codes that the client distinguishes. All other errors have the general code. */
export const ErrorCode = {
  general: 1000,
  badCredentials: 1100,
  expiredToken: 1107,
  deviceLimit: 1301,
  notFound: 1400,
  profileGone: 1405,
} as const;

/** A handler throws this to send an error response in the back end's form. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly errorCode: number = ErrorCode.general,
  ) {
    super(message);
  }

  get body() {
    return { errorCode: this.errorCode, httpCode: this.status, message: this.message };
  }
}
