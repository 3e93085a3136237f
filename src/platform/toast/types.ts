/** Shows a message for some seconds above everything else, without taking the focus. */
export type ShowToast = (message: string) => void;
