import type { SsoData } from 'src/services/data-manager/session';
import { parseURLParams } from 'src/services/signOn/signOnAddresses';

export type SignOnAnswer = { isGuest: true } | { isGuest: false; ssoData: SsoData };

interface SignOnRequest {
  /** The secret that this page sent along: only the answer to it may sign anybody in. */
  state: string;
  /** A web view reports one address several times, and a code is good for one login. */
  storedCode: string | undefined;
}

/** Reads the sign-on's result from an address that the web view visits. Most addresses have none. */
export function readSignOnAnswer(address: string, { state, storedCode }: SignOnRequest): SignOnAnswer | null {
  const answer = parseURLParams(address);
  if (answer.isGuest === true) return { isGuest: true };
  const isForThisPage = !!state && answer.state === state;
  if (!answer.code || !isForThisPage || answer.code === storedCode) return null;
  return { isGuest: false, ssoData: answer as unknown as SsoData };
}
