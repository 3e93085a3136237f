/**
 * Shows a message for a few seconds above everything else, without taking the focus. On iOS, the message stays until
 * the user closes it.
 */
export type ShowToast = (message: string) => void;
