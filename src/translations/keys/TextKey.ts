import type production from '../texts/en.json';
import type staging from '../texts/staging.json';

/** The key of a text in the built-in dictionaries. An operator's configuration may contain texts with other keys. */
export type TextKey = keyof typeof production | keyof (typeof staging)['en'];

/**
 * Checks text keys in the code: a literal key must exist in the dictionaries, because the client would show a misspelt
 * key as it is. Texts that are only known at run time are always accepted.
 */
export type KnownKey<Key extends string> = string extends Key ? Key : Key extends TextKey ? Key : never;
