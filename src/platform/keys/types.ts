/**
 * Calls `handler` with the name of each key pressed on a keyboard, as browsers name them, unless a field or button with the
 * focus uses it. A handler that answers true has dealt with the press. The result ends that.
 */
export type OnKey = (handler: (key: string) => boolean) => () => void;
