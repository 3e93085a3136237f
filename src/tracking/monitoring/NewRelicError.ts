export type MonitoringAttributes = Readonly<Record<string, unknown>>;

/** An error that the client has handled, in the form that the monitoring agent needs. */
export class NewRelicError extends Error {
  readonly customAttributes: ReadonlyMap<string, unknown>;

  constructor(
    message: string,
    messageExtra1: string,
    messageExtra2: string,
    messageErrorCode: string,
    attributes: MonitoringAttributes,
    isPlayback: boolean,
  ) {
    super(message);
    this.name = isPlayback ? 'PlaybackError' : 'ApplicationError';
    this.customAttributes = new Map(
      Object.entries({ messageExtra1, messageExtra2, message, messageErrorCode, ...attributes }),
    );
  }
}
