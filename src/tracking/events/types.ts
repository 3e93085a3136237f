/** What an event tells, under the client's own names. Never a PIN, a token, a sign-on code or an e-mail address. */
export type TrackingAttributes = Readonly<Record<string, unknown>>;

/**
 * Sends one event. `superProperties` add to the counters and lists of the running session; `videoCompleted` marks the
 * end of a video that was watched whole.
 */
export type Track = (
  event: string,
  attributes?: TrackingAttributes,
  superProperties?: TrackingAttributes,
  videoCompleted?: boolean,
) => void;
