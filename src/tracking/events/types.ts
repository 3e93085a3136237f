/**
 * The attributes of an event, under the client's own names. They must never contain a PIN, a token, a sign-on code or
 * an e-mail address.
 */
export type TrackingAttributes = Readonly<Record<string, unknown>>;

declare const attributesOfEvent: unique symbol;

/** The name of an event that is sent with these attributes. At run time, it is a plain text. */
export type TrackingEvent<Attributes = TrackingAttributes> = string & { readonly [attributesOfEvent]: Attributes };

/**
 * Sends one event, with the attributes that `eventNames.ts` declares for it. `superProperties` are added to the counters
 * and lists of the running session. `videoCompleted` marks the end of a video that was watched to its end.
 */
export type Track = <Attributes extends TrackingAttributes>(
  event: TrackingEvent<Attributes>,
  attributes?: NoInfer<Attributes>,
  superProperties?: TrackingAttributes,
  videoCompleted?: boolean,
) => void;
