/**
 * Encrypts texts, so that they can be stored in the ordinary storage. Only this installation of the app can decrypt
 * them.
 */
export interface SecretVault {
  /** Rejects if the device's key can't be read. It never returns the plain text instead. */
  encrypt(text: string): Promise<string>;
  /** Returns null for any text that this installation didn't encrypt. */
  decrypt(encrypted: string): Promise<string | null>;
}
