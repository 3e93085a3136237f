import { providers } from '../catalogue/providers';
import { anyText, bodyRecord, countries, flag, languages, requireQuery } from '../http/checks';
import { HttpError } from '../http/HttpError';
import { noContent, ok } from '../http/responses';
import type { DemoRequest, Route } from '../http/types';
import { consentIds } from '../operator/accounts';
import { requireAccount } from '../operator/signedIn';
import { entitlementTagOf } from '../operator/subscriptions';
import type { LanguageCode } from '../operator/types';
import { consentTexts } from './consentTexts';

function listConsents(request: DemoRequest) {
  const { consents } = requireAccount(request);
  requireQuery(request, { language: languages });
  const language = request.query.language as LanguageCode;
  return ok({ consents: consentIds.map((id) => ({ id, ...consentTexts[id][language], ...consents[id] })) });
}

function changeConsents(request: DemoRequest) {
  const account = requireAccount(request);
  const { consents } = bodyRecord(request);
  if (!Array.isArray(consents)) throw new HttpError(400, 'Body field "consents" must be a list');
  for (const { id, value } of consents) {
    if (!consentIds.includes(id) || (value !== 'yes' && value !== 'no')) {
      throw new HttpError(400, `There is no consent "${id}", or its value "${value}" is not yes or no`);
    }
  }
  for (const { id, value } of consents) account.consents[id] = { value, requestAnswer: false };
  return noContent;
}

function listPartners(request: DemoRequest) {
  requireAccount(request);
  requireQuery(request, { language: languages });
  const { partnersActivated } = request.operator.switches;
  const partners = providers.filter(({ partnerId }) => partnerId);
  const isActivated = (index: number) => partnersActivated || index % 2 === 0;
  return ok(
    partners.map(({ partnerId }, index) => ({ partnerId, status: isActivated(index) ? 'ACTIVATED' : 'NOT_ACTIVATED' })),
  );
}

/**
 * Tells for each requested monitoring system whether it is enabled for the customer. The back end decides this, because
 * some systems need the customer's consent, which the client doesn't check.
 */
function listMonitoring(request: DemoRequest) {
  const account = requireAccount(request);
  requireQuery(request, { systems: anyText, language: languages });
  const country = account.country.toUpperCase();
  const userId = `monitoring-${account.id}`;
  const personalized = account.consents.PERSONALIZED?.value === 'yes';
  const messages = ['INAPP_NEWS', 'INAPP_MARKETING', 'INAPP_SURVEYS'].some(
    (id) => account.consents[id]?.value === 'yes',
  );
  const known: Record<string, object> = {
    MSGGEAR: { enabled: messages, userId },
    MIXPANEL: { enabled: true, userId, attributes: { 'Product Category': 'Streaming', Country: country } },
    NPAW: {
      enabled: true,
      userId,
      attributes: { userRealm: 'demo', contentDomain: 'demo', country, productCategory: 'Streaming' },
    },
    CONVIVA: { enabled: true, userId, attributes: {} },
    MEASUREMENT: { enabled: personalized, userId, attributes: {} },
    ADINSERT: { enabled: personalized, userId, attributes: { segmentData: 'demo' } },
  };
  const requested = request.query.systems?.split(',') ?? [];
  return ok({ systems: requested.filter((name) => known[name]).map((name) => ({ systemName: name, ...known[name] })) });
}

function segmentation(request: DemoRequest) {
  const { country } = requireAccount(request);
  requireQuery(request, { entitlementTag: anyText });
  const segments = { SUBSCRIBED: ['BASE', 'FILMS'], CONTENTDOMAIN: [country.toUpperCase()] };
  return ok(request.operator.switches.withoutSegments ? {} : { segments });
}

function entitlements(request: DemoRequest) {
  const account = requireAccount(request);
  requireQuery(request, {
    entitlementTag: anyText,
    includeActiveTvods: flag,
    country: countries,
    language: languages,
  });
  return ok({ activeTvods: account.purchases, entitlementTag: entitlementTagOf(account, request.operator) });
}

export const customerRoutes: Route[] = [
  { method: 'GET', pattern: '/v1/user/consent', handler: listConsents },
  { method: 'POST', pattern: '/v1/user/consent', handler: changeConsents },
  { method: 'GET', pattern: '/v1/user/partner-status', handler: listPartners },
  { method: 'GET', pattern: '/v1/user/monitoring', handler: listMonitoring },
  { method: 'GET', pattern: '/v1/user/segmentation', handler: segmentation },
  { method: 'GET', pattern: '/v1/user/entitlements', handler: entitlements },
];
