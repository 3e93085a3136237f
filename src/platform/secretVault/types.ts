/** Seals texts so that they can lie in the ordinary storage: only this installation can open them again. */
export interface SecretVault {
  /** Rejects when the device's key cannot be reached; a secret is never handed back in the clear instead. */
  seal(text: string): Promise<string>;
  /** null for anything that this installation did not seal. */
  open(sealed: string): Promise<string | null>;
}
