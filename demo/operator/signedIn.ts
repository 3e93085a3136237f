import { ErrorCode, HttpError } from '../http/HttpError';
import type { DemoRequest } from '../http/types';
import { ACCESS_TOKEN_LIFE_MS, readToken } from './tokens';
import type { Account, Profile } from './types';

/**
 * Returns the account of the request's access token. Guests send no token, so the result is undefined for them. A
 * request with an invalid token is refused.
 */
export function bearerAccount({ headers, operator }: DemoRequest): Account | undefined {
  const header = headers.authorization;
  if (header === undefined) return undefined;
  const ticket = readToken(/^Bearer (.+)$/.exec(header)?.[1] ?? '', 'access');
  const account = operator.accounts.find(({ id }) => id === ticket?.accountId);
  if (!ticket || !account) {
    throw new HttpError(401, 'The Authorization header contains no valid access token', ErrorCode.badCredentials);
  }
  if (ticket.issuedMs < operator.expiredBeforeMs || ticket.issuedMs + ACCESS_TOKEN_LIFE_MS <= operator.now()) {
    throw new HttpError(401, 'The access token has expired', ErrorCode.expiredToken);
  }
  return account;
}

export function requireAccount(request: DemoRequest): Account {
  const account = bearerAccount(request);
  if (!account) throw new HttpError(401, 'This request needs an Authorization header', ErrorCode.badCredentials);
  return account;
}

/**
 * Returns the profile whose id the request contains, or else the active one. If that profile was deleted, the request
 * is refused with an error code of its own.
 */
export function requestedProfile({ query, body }: DemoRequest, account: Account): Profile {
  const inBody = (body as { profileId?: unknown } | undefined)?.profileId;
  const id = query.profileId ?? (typeof inBody === 'string' ? inBody : account.activeProfileId);
  const profile = id === undefined ? account.profiles[0] : account.profiles.find((entry) => entry.id === id);
  if (!profile) throw new HttpError(404, `There is no profile ${id}`, ErrorCode.profileGone);
  return profile;
}
