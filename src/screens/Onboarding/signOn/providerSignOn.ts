import type { SsoData } from 'src/services/data-manager/session';
import { SCREEN } from 'src/services/navigation/screens';
import { isCancelled, type ProviderFailure } from 'src/services/tvProvider/providerFailure';

/** Reads the TV provider's response. Throws if it has neither a code nor a client id. */
export function readProviderMetadata(metadata: string | null | undefined): SsoData {
  const { authCode, clientId } = JSON.parse(metadata || '{}') ?? {};
  if (!authCode && !clientId) throw new Error('The TV provider gave nothing to sign on with');
  return { code: authCode, client_id: clientId };
}

/**
 * Returns the screen that opens after a failed sign-on with the TV provider. This is the operator's sign-on page if the
 * user has asked to sign in, and the welcome screen if the client has tried by itself or the user has cancelled.
 */
export const screenAfterFailure = (failure: ProviderFailure, isFromSplash: boolean) =>
  isFromSplash || isCancelled(failure) ? SCREEN.WELCOME_SCREEN : SCREEN.SSO_LOGIN;
