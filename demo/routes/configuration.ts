import { createHash } from 'node:crypto';
import { configurationDocument } from '../configuration/document';
import { languageNames } from '../configuration/languages';
import { encipheredPasscode } from '../configuration/passcode';
import { translationsOf } from '../configuration/translations';
import { html, ok } from '../http/responses';
import type { DemoRequest, DemoResponse, Route } from '../http/types';
import type { LanguageCode } from '../operator/types';

const apiKeys = ['demo-cc-prod', 'demo-cc-preprod', 'demo-cc-stage'];

const headerRules: [name: string, rule: RegExp][] = [
  ['x-client-app-version', /^[^-]+$/],
  ['x-device-type', /^mobile$/],
  ['x-operating-system', /^(ios|android)$/],
];

/** The configuration service has its own kind of error response. */
const errorResponse = (status: number, code: string, message: string): DemoResponse => ({
  status,
  body: { code, message },
});

/**
 * The digest that the path must contain. The client calculates it from the API key and its headers. If one of them is
 * wrong, the digests differ, and the request is refused.
 */
function expectedDigest({ headers, query }: DemoRequest): string {
  const signed = headerRules.map(([name]) => `${name}=${headers[name]}`).join('');
  return createHash('md5').update(`apiKey=${query.apiKey}${signed}`).digest('hex');
}

function configuration(request: DemoRequest): DemoResponse {
  const { query, headers, params, origin, operator } = request;
  const { apiKey = '', now, preview } = query;
  if (!apiKeys.includes(apiKey))
    return errorResponse(401, 'API_KEY', `The API key is "${apiKey}" but must be one of ${apiKeys.join(', ')}`);
  const wrong = headerRules.find(([name, rule]) => !rule.test(String(headers[name] ?? '')));
  if (wrong)
    return errorResponse(
      400,
      'HEADER',
      `Header "${wrong[0]}" is "${headers[wrong[0]] ?? ''}" but must match ${wrong[1]}`,
    );
  if ((apiKey === 'demo-cc-stage') !== /^\d{13}$/.test(now ?? '')) {
    return errorResponse(
      400,
      'NOW',
      'Requests with the staging key, and only these, must have the current time in "now"',
    );
  }
  if (preview !== undefined && preview !== 'true') {
    return errorResponse(400, 'PREVIEW', '"preview" must be "true" or left out');
  }
  if (params.digest !== expectedDigest(request)) {
    return errorResponse(403, 'DIGEST', 'The digest in the path does not match the API key and the headers');
  }
  const document = configurationDocument({ origin, preview: preview === 'true', switches: operator.switches });
  const body = JSON.stringify({ ...document, secretPasscode: encipheredPasscode(apiKey) });
  const etag = `"${createHash('sha1').update(body).digest('hex')}"`;
  if (headers['if-none-match'] === etag) return { status: 304, headers: { ETag: etag } };
  return {
    status: 200,
    headers: { ETag: etag, 'Content-Type': 'application/json', 'Cache-Control': 'no-cache' },
    body,
  };
}

/** The language "broken" fails, and "page" returns a web page, to test how the client handles these cases. */
function translations({ params: { language = '' }, query }: DemoRequest): DemoResponse {
  if (language === 'page') return html('<!doctype html><title>Welcome to the hotel network</title>');
  if (!Object.hasOwn(languageNames, language)) {
    return errorResponse(language === 'broken' ? 500 : 404, 'LANGUAGE', `There are no texts for "${language}"`);
  }
  return apiKeys.includes(query.key ?? '')
    ? ok(translationsOf(language as LanguageCode))
    : errorResponse(401, 'API_KEY', 'Query parameter "key" is not a known API key');
}

export const configurationRoutes: Route[] = [
  { method: 'GET', pattern: '/v4/group/:digest', handler: configuration },
  { method: 'GET', pattern: '/demo/translations/:language', handler: translations },
];
