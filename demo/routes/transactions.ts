import { findItem, findItems } from '../catalogue/items';
import { anyText, bodyRecord, languages, requireQuery, requireText } from '../http/checks';
import { ErrorCode, HttpError } from '../http/HttpError';
import { noContent, ok } from '../http/responses';
import type { DemoRequest, Route } from '../http/types';
import { requireAccount } from '../operator/signedIn';
import { itemsResponse } from './content';
import { checkRowRequest } from './rowRequest';

const RENTAL_HOURS = 48;
const currencies = { no: 'NOK', se: 'SEK', dk: 'DKK', fi: 'EUR' };

const isRunning = (expires: string | undefined, nowMs: number) => !expires || Date.parse(expires) > nowMs;

function rentalFilm(id: string) {
  const item = findItem(id);
  if (item?.kind !== 'film' || !item.film.rental) {
    throw new HttpError(404, `${id} is not for rent or sale`, ErrorCode.notFound);
  }
  return item.film;
}

function offers(request: DemoRequest) {
  const { country } = requireAccount(request);
  requireQuery(request, { language: languages, entitlementTag: anyText });
  const { id } = rentalFilm(request.params.id ?? '');
  const currency = currencies[country];
  const rate = country === 'fi' ? 0.1 : 1;
  return ok({
    offers: [
      { offerId: `${id}-rent`, type: 'RENTAL', price: 4900 * rate, currency, rentalDuration: `${RENTAL_HOURS}h` },
      { offerId: `${id}-buy`, type: 'EST', price: 12900 * rate, currency, rentalDuration: '' },
    ],
  });
}

/**
 * Buys or rents a film. The customer must have confirmed the offer on the purchase page, and each confirmation is valid
 * only once.
 */
function purchase(request: DemoRequest) {
  const account = requireAccount(request);
  const body = bodyRecord(request);
  const { id } = rentalFilm(requireText(body, 'assetId'));
  const offerId = requireText(body, 'offerId');
  if (!offerId.startsWith(`${id}-`) || !account.confirmedOffers.delete(offerId)) {
    throw new HttpError(400, `Offer ${offerId} of ${id} has not been confirmed on the purchase page`);
  }
  const est = offerId.endsWith('-buy');
  const expires = new Date(request.operator.now() + RENTAL_HOURS * 3_600_000).toISOString();
  account.purchases = account.purchases.filter(({ assetId }) => assetId !== id);
  account.purchases.push({ assetId: id, est, ...(!est && { expires }) });
  return noContent;
}

function viewStarted(request: DemoRequest) {
  const { purchases } = requireAccount(request);
  const id = requireText(bodyRecord(request), 'assetId');
  if (!purchases.some(({ assetId }) => assetId === id)) throw new HttpError(403, `${id} has not been rented or bought`);
  return noContent;
}

function purchasedRow(request: DemoRequest) {
  checkRowRequest(request);
  const running = requireAccount(request).purchases.filter(({ expires }) => isRunning(expires, request.operator.now()));
  return itemsResponse(request, findItems(running.map(({ assetId }) => assetId)));
}

export const transactionRoutes: Route[] = [
  { method: 'GET', pattern: '/v1/transactions/asset/:id/offers', handler: offers },
  { method: 'POST', pattern: '/v1/transactions/purchase', handler: purchase },
  { method: 'POST', pattern: '/v1/transactions/view', handler: viewStarted },
  { method: 'GET', pattern: '/v1/transactions/purchases-stripe', handler: purchasedRow },
];
