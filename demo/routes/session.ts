import { bodyRecord, requireText } from '../http/checks';
import { ErrorCode, HttpError } from '../http/HttpError';
import { noContent, ok } from '../http/responses';
import type { DemoRequest, Route } from '../http/types';
import type { Operator } from '../operator/operator';
import { requireAccount } from '../operator/signedIn';
import { entitlementTagOf } from '../operator/subscriptions';
import { ACCESS_TOKEN_LIFE_MS, readToken, writeToken } from '../operator/tokens';
import type { Account } from '../operator/types';

export const clientIdForm = /^(and|ios)-mob-vq(no|se|dk|fi)$/;

/**
 * Creates a session with new tokens. The demo refuses access tokens that were issued before `expiredBeforeMs`. When a
 * test lets all tokens expire, `expiredBeforeMs` becomes the next millisecond, which is still in the future. A token
 * that is created right after that must be valid, so its time of issue is at least `expiredBeforeMs`.
 */
function sessionOf(account: Account, operator: Operator) {
  const { now, expiredBeforeMs } = operator;
  const nowMs = Math.max(now(), expiredBeforeMs);
  return {
    accessToken: writeToken({ kind: 'access', accountId: account.id, issuedMs: nowMs }),
    refreshToken: writeToken({ kind: 'refresh', accountId: account.id, issuedMs: nowMs }),
    expirationTime: nowMs + ACCESS_TOKEN_LIFE_MS,
    userId: `customer-${account.id}`,
    userName: account.userName,
    countryCode: account.country,
    entitlementTag: entitlementTagOf(account, operator),
    geoblocked: account.geoblocked,
  };
}

/**
 * The account id for a sign-on code or a refresh token. A refresh token can be used again, because several refreshes
 * may run at the same time.
 */
function accountOfCredentials({ operator }: DemoRequest, body: Record<string, unknown>): string | undefined {
  if (body.refreshToken !== undefined) {
    const refreshToken = requireText(body, 'refreshToken');
    return operator.switches.refuseRefresh ? undefined : readToken(refreshToken, 'refresh')?.accountId;
  }
  const code = requireText(body, 'authCode');
  const accountId = operator.signOnCodes.get(code);
  operator.signOnCodes.delete(code);
  return accountId;
}

function login(request: DemoRequest) {
  const { operator } = request;
  const body = bodyRecord(request);
  requireText(body, 'clientId', clientIdForm);
  const accountId = accountOfCredentials(request, body);
  const account = operator.accounts.find(({ id }) => id === accountId);
  if (!account)
    throw new HttpError(
      401,
      'The sign-on code or refresh token is unknown or no longer valid',
      ErrorCode.badCredentials,
    );
  return ok(sessionOf(account, operator));
}

function logout(request: DemoRequest) {
  const account = requireAccount(request);
  const ticket = readToken(requireText(bodyRecord(request), 'refreshToken'), 'refresh');
  if (ticket?.accountId !== account.id) {
    throw new HttpError(400, 'The refresh token belongs to another session', ErrorCode.badCredentials);
  }
  return noContent;
}

export const sessionRoutes: Route[] = [
  { method: 'POST', pattern: '/v1/authentication/login', handler: login },
  { method: 'POST', pattern: '/v1/authentication/logout', handler: logout },
];
