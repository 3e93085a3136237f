import {
  anyText,
  checkQuery,
  countries,
  flag,
  languages,
  requireQuery,
  streamTypes,
  wholeNumber,
} from '../http/checks';
import type { DemoRequest } from '../http/types';
import { bearerAccount, requestedProfile } from '../operator/signedIn';

export const parentalRules = { parentalLevel: /^(-1|\d{1,2})$/, kids: flag };

/** Checks the parameters that every request for a row has. */
export function checkRowRequest(request: DemoRequest) {
  requireQuery(request, { entitlementTag: anyText, streamType: streamTypes, offset: wholeNumber, limit: wholeNumber });
  checkQuery(request, {
    ...parentalRules,
    country: countries,
    language: languages,
    includeTvods: flag,
    guestMode: flag,
  });
  const account = bearerAccount(request);
  if (account && request.query.profileId !== undefined) requestedProfile(request, account);
}

/** The requested page of a list. */
export function pageOf<Entry>(list: Entry[], { query }: DemoRequest): Entry[] {
  const offset = Number(query.offset ?? 0);
  return list.slice(offset, offset + Number(query.limit ?? list.length));
}
