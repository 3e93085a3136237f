import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { queued } from 'src/services/http/queued';
import { flag, listOf, oneOf, type Read, record, text, withDefault } from 'src/services/records/readers';
import { required } from 'src/services/records/required';
import type { CustomerRequest } from './session';

export const ConsentAction = { ACCEPT: 'yes', DECLINE: 'no' } as const;
export type ConsentAction = (typeof ConsentAction)[keyof typeof ConsentAction];

export interface ConsentAnswer {
  id: string;
  value: ConsentAction;
}

const readConsent = record(
  {
    id: text,
    /** The user's answer. A missing answer counts as declined. */
    value: withDefault(oneOf(ConsentAction.ACCEPT, ConsentAction.DECLINE), ConsentAction.DECLINE),
    summary: text,
    consentText: text,
    /** True if the user still has to answer this question. */
    requestAnswer: flag,
  },
  'id',
);
export type UserConsent = Read<typeof readConsent>;
export const readConsentList = listOf(readConsent);
const readConsents = record({ consents: readConsentList });

export async function getConsentsRequest({ url, accessToken, language }: CustomerRequest): Promise<UserConsent[]> {
  const { data } = await httpClient.get(url, { headers: bearer(accessToken), params: { language } });
  return required(readConsents(data)?.consents, 'list of consents');
}

export const saveConsentsRequest = queued((url: string, accessToken: string, consents: readonly ConsentAnswer[]) =>
  httpClient.post(url, { consents }, { headers: bearer(accessToken) }),
);
