/**
 * Calls `handler` with the name of each pressed key, as browsers name them, unless the focused field or button uses the
 * key. If `handler` returns true, the browser ignores the key. Returns a function that unsubscribes.
 */
export type OnKey = (handler: (key: string) => boolean) => () => void;
