import type { SsoData } from 'src/services/data-manager/session';
import { parseURLParams } from 'src/services/signOn/signOnAddresses';

export type SignOnResponse = { isGuest: true } | { isGuest: false; ssoData: SsoData };

interface SignOnRequest {
  /** The random secret in this page's request. Only a response with the same secret may sign anybody in. */
  state: string;
  clientId: string;
  /**
   * The code that is stored already. A web view reports the same address several times, but a code can only be used
   * once.
   */
  storedCode: string | undefined;
}

/**
 * Reads the result of the sign-on from an address that the web view visits. Returns null for the many addresses that
 * contain no result.
 */
export function readSignOnResponse(url: string, { state, clientId, storedCode }: SignOnRequest): SignOnResponse | null {
  const params = parseURLParams(url);
  if (params.isGuest === true) return { isGuest: true };
  const isForThisPage = !!state && params.state === state;
  if (!params.code || !isForThisPage || params.code === storedCode) return null;
  // By the standard, a response contains only the code and the state.
  const ssoData = { ...params, client_id: params.client_id || clientId } as unknown as SsoData;
  return { isGuest: false, ssoData };
}
