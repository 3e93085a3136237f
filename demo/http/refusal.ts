/** The numeric codes that the client tells apart; every other refusal carries the general one. */
export const ErrorCode = {
  general: 1000,
  badCredentials: 1100,
  expiredToken: 1107,
  deviceLimit: 1301,
  notFound: 1400,
  profileGone: 1405,
} as const;

/** Thrown by a handler to answer with the back end's error body. */
export class Refusal extends Error {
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
