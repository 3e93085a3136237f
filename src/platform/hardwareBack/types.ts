/**
 * Calls `handler` when the back key is pressed. The handler added last is asked first, and one that answers true has
 * dealt with the press. The result removes the handler.
 */
export type OnHardwareBack = (handler: () => boolean) => () => void;
