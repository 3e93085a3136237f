import { getPurchaseAssetObj, type PurchaseOffer } from 'src/services/content/getPurchaseAssetObj';
import type { UserData } from 'src/services/data-manager/session';
import { appendQueryParams } from 'src/services/http/appendQueryParams';
import { toBase64 } from 'src/services/http/toBase64';
import { parseURLParams } from 'src/services/signOn/signOnAddresses';

interface Verification {
  /** The operator's page where a purchase is confirmed. */
  route: string;
  session: Pick<UserData, 'clientId' | 'userName'> | null | undefined;
  offer: PurchaseOffer;
  title: string;
  /**
   * A random secret for this purchase. When the user agrees to pay, the operator's page redirects to an address with
   * this secret. Without it, the client doesn't buy.
   */
  state: string;
  nowMs: number;
}

export function purchaseVerificationUrl({ route, session, offer, title, state, nowMs }: Verification): string {
  return appendQueryParams(route, {
    client_id: encodeURIComponent(session?.clientId ?? ''),
    offer_id: encodeURIComponent(offer.offerId ?? ''),
    username: encodeURIComponent(session?.userName ?? ''),
    response_type: 'code',
    scope: 'profile',
    state,
    asset: encodeURIComponent(toBase64(JSON.stringify(getPurchaseAssetObj(offer, title)))),
    response_strategy: 'message',
    verify_purchase: 'true',
    t: nowMs,
  });
}

/** Whether the page has redirected to this address because the user has agreed to pay. */
export function isPurchaseConfirmed(url: string, state: string): boolean {
  const params = parseURLParams(url);
  return !!params.code && !!state && params.state === state;
}
