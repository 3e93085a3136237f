import { keyMirror } from 'src/translations/keys/keyMirror';

export const MAX_NUMBER_OF_CHARACTERS = 4;

export const {
  PIN_ENTRY_SCREEN_TITLE,
  PIN_ENTRY_SCREEN_BODY,
  PIN_ENTRY_SCREEN_RE_ENTER_TITLE,
  PIN_ENTRY_SCREEN_RE_ENTER_BODY,
  PIN_ENTRY_SCREEN_BLOCKED_TITLE,
  ERR_PROVISIONING_GENERIC_MESSAGE_HEADER,
  ERR_PROVISIONING_GENERIC_MESSAGE_BODY,
} = keyMirror(
  'PIN_ENTRY_SCREEN_TITLE',
  'PIN_ENTRY_SCREEN_BODY',
  'PIN_ENTRY_SCREEN_RE_ENTER_TITLE',
  'PIN_ENTRY_SCREEN_RE_ENTER_BODY',
  'PIN_ENTRY_SCREEN_BLOCKED_TITLE',
  'ERR_PROVISIONING_GENERIC_MESSAGE_HEADER',
  'ERR_PROVISIONING_GENERIC_MESSAGE_BODY',
);

/** Why an attempt failed: the PIN was wrong, or the back end could not check it. */
export type PinFailure = 'wrong' | 'unchecked';

interface PinTexts {
  title: string;
  body?: string;
}

/**
 * Returns the texts above the PIN entry. If the PIN is already blocked when the dialog opens, they are the same as
 * usual, and only the countdown tells the user about the block.
 */
export function pinTexts(failure: PinFailure | undefined, isBlocked: boolean): PinTexts {
  if (!failure) return { title: PIN_ENTRY_SCREEN_TITLE, body: PIN_ENTRY_SCREEN_BODY };
  if (isBlocked) return { title: PIN_ENTRY_SCREEN_BLOCKED_TITLE };
  if (failure === 'unchecked') {
    return { title: ERR_PROVISIONING_GENERIC_MESSAGE_HEADER, body: ERR_PROVISIONING_GENERIC_MESSAGE_BODY };
  }
  return { title: PIN_ENTRY_SCREEN_RE_ENTER_TITLE, body: PIN_ENTRY_SCREEN_RE_ENTER_BODY };
}
