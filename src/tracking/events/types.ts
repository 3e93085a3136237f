/**
 * The attributes of an event, under the client's own names. They must never contain a PIN, a token, a sign-on code or
 * an e-mail address.
 */
export type TrackingAttributes = Readonly<Record<string, unknown>>;

/**
 * Sends one event. `superProperties` are added to the counters and lists of the running session. `videoCompleted` marks
 * the end of a video that was watched to its end.
 */
export type Track = (
  event: string,
  attributes?: TrackingAttributes,
  superProperties?: TrackingAttributes,
  videoCompleted?: boolean,
) => void;
