import { SCREEN } from 'src/services/navigation/screens';
import { isCancelled, type ProviderFailure } from 'src/services/tvProvider/providerFailure';
import type { SsoData } from 'src/store/user/types';

/** Reads the module's answer. Fails where it holds nothing to sign on with. */
export function readProviderMetadata(metadata: string | null | undefined): SsoData {
  const { authCode, clientId } = JSON.parse(metadata || '{}') ?? {};
  if (!authCode && !clientId) throw new Error('The TV provider gave nothing to sign on with');
  return { code: authCode, client_id: clientId };
}

/** A start that only tried its luck ends at the welcome screen; who asked for the login gets the operator's page. */
export const screenAfterFailure = (failure: ProviderFailure, isFromSplash: boolean) =>
  isFromSplash || isCancelled(failure) ? SCREEN.WELCOME_SCREEN : SCREEN.SSO_LOGIN;
