import type { SsoData } from 'src/services/data-manager/session';
import { parseURLParams } from 'src/services/signOn/signOnAddresses';

export type SignOnAnswer = { isGuest: true } | { isGuest: false; ssoData: SsoData };

interface SignOnRequest {
  /** The random secret in this page's request. Only a response with the same secret may sign anybody in. */
  state: string;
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
export function readSignOnAnswer(url: string, { state, storedCode }: SignOnRequest): SignOnAnswer | null {
  const answer = parseURLParams(url);
  if (answer.isGuest === true) return { isGuest: true };
  const isForThisPage = !!state && answer.state === state;
  if (!answer.code || !isForThisPage || answer.code === storedCode) return null;
  return { isGuest: false, ssoData: answer as unknown as SsoData };
}
