import { randomUUID } from 'node:crypto';
import { anyText, requireQuery } from '../http/checks';
import { HttpError } from '../http/HttpError';
import { html, redirect } from '../http/responses';
import type { DemoRequest } from '../http/types';
import { escapeMarkup } from '../pictures/text';
import { clientIdForm } from '../routes/session';
import { link, page, withQuery } from './page';

type Placeholder = { type: string; target: string; value?: string };

function placeholders(asset: string): Record<string, string> {
  try {
    const list: Placeholder[] = JSON.parse(Buffer.from(asset, 'base64').toString('utf8'));
    return Object.fromEntries(list.map(({ target, value }) => [target, String(value ?? '')]));
  } catch {
    throw new HttpError(400, '"asset" must be a Base64 text of a JSON list of placeholders');
  }
}

const rules = {
  client_id: clientIdForm,
  offer_id: anyText,
  username: anyText,
  response_type: ['code'],
  state: anyText,
  asset: anyText,
  verify_purchase: ['true'],
} as const;

export function purchasePage(request: DemoRequest) {
  requireQuery(request, rules);
  const { client_id = '', offer_id = '', username = '', state = '', asset = '' } = request.query;
  const texts = placeholders(asset);
  const rental = texts.actionType === '2';
  const info = [rental ? texts.rentInfo1 : texts.purchaseInfo1, texts.purchaseInfo2].filter(Boolean);
  const confirm = withQuery('/sso/rest/v1/oauth/purchase-confirmed', { client_id, offer_id, username, state });
  const price = (rental ? texts.rentPriceAction : texts.purchasePriceAction) || 'Confirm';
  return html(
    page(
      texts.movieTitle || 'Confirm your purchase',
      `${info.map((line) => `<p>${escapeMarkup(line ?? '')}</p>`).join('')}${link(confirm, price, '', 'main')}`,
    ),
  );
}

export function confirmPurchase({ query, operator }: DemoRequest) {
  const account = operator.accounts.find(({ userName }) => userName === query.username);
  if (!account || !query.offer_id) throw new HttpError(400, 'The username is unknown, or the offer is missing');
  account.confirmedOffers.add(query.offer_id);
  const { client_id = '', state = '' } = query;
  return redirect(withQuery('/sso/rest/v1/oauth/done', { code: randomUUID(), client_id, state }));
}
