import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { queued } from 'src/services/http/queued';
import { getSession } from 'src/services/http/session';
import { flag, listOf, oneOf, type Read, record, text, withDefault, withEmptyList } from 'src/services/records/readers';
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
const readConsents = withEmptyList('consents', record({ consents: readConsentList }));

/** All answers that the back end has accepted in this run, oldest first. */
const savedAnswers: ConsentAnswer[] = [];

export async function getConsentsRequest({ url, accessToken, language }: CustomerRequest): Promise<UserConsent[]> {
  const savedBefore = savedAnswers.length;
  const { data } = await httpClient.get(url, { headers: bearer(accessToken), params: { language } });
  // The list may lack what the user has answered since the request.
  return withAnswers(required(readConsents(data)?.consents, 'list of consents'), savedAnswers.slice(savedBefore));
}

export const saveConsentsRequest = queued(
  async (url: string, accessToken: string, answers: readonly ConsentAnswer[]): Promise<void> => {
    const viewer = getSession().getViewer();
    await httpClient.post(url, { consents: answers }, { headers: bearer(accessToken) });
    if (getSession().getViewer() === viewer) savedAnswers.push(...answers);
  },
);

/** Returns the list with the user's answers. If there are two for the same consent, the last one counts. */
export function withAnswers(consents: readonly UserConsent[], answers: readonly ConsentAnswer[]): UserConsent[] {
  return consents.map((consent) => {
    const answer = answers.findLast(({ id }) => id === consent.id);
    if (!answer) return consent;
    const value = answer.value === ConsentAction.ACCEPT ? ConsentAction.ACCEPT : ConsentAction.DECLINE;
    return { ...consent, value, requestAnswer: undefined };
  });
}
