import type production from '../generated/production.en.generated.json';
import type staging from '../generated/staging.en.generated.json';

/** A text of the built-in dictionaries. Texts of the operator's own configuration have keys that only it knows. */
export type TextKey = keyof typeof production | keyof typeof staging;

/**
 * Accepts any text that is only known at run time, and of those written in the code only keys that have a text: a key
 * misspelt would be shown as it stands.
 */
export type KnownKey<Key extends string> = string extends Key ? Key : Key extends TextKey ? Key : never;
