/** The error with which a failed operation rejects. */
export interface TvProviderFailure {
  code?: string;
  message?: string;
}

/**
 * Signs in with the account of the user's TV provider, on iOS only. If the build doesn't contain the native module
 * `AppleTVProviderSSO`, every sign-in fails.
 */
export interface TvProvider {
  /** Whether the user lets this app use the TV provider's account. */
  checkAccessStatus(mayAsk: boolean): Promise<boolean>;
  enqueueAuthenticationRequest(mayAsk: boolean): Promise<unknown>;
  /** Resolves to a JSON text with the sign-on code and its client id. */
  enqueueMetadataRequest(mayAsk: boolean, authentication: unknown): Promise<string>;
  initiateTVProviderLogout(): Promise<void>;
}
