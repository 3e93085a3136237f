/**
 * Calls `handler` when the user presses the back key. The newest handler is called first. If it returns true, it has
 * handled the press, and no other handler is called. Returns a function that removes the handler.
 */
export type OnHardwareBack = (handler: () => boolean) => () => void;
