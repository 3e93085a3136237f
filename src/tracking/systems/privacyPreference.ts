import { ConsentAction, type UserConsent } from 'src/services/data-manager/consents';

/** The consents that concern Swrve. */
export const SWRVE_CONSENTS = {
  PERSONALIZED: 'PERSONALIZED',
  INAPP_NEWS: 'INAPP_NEWS',
  INAPP_MARKETING: 'INAPP_MARKETING',
  INAPP_SURVEYS: 'INAPP_SURVEYS',
} as const;

/** Swrve's names for the consents. It has none for the consent to personalised content. */
export const SWRVE_CONSENTS_VALUES_MAP: Readonly<Record<string, string>> = {
  [SWRVE_CONSENTS.INAPP_NEWS]: 'news',
  [SWRVE_CONSENTS.INAPP_MARKETING]: 'marketing',
  [SWRVE_CONSENTS.INAPP_SURVEYS]: 'surveys',
};

/**
 * Returns the consents that the user has given, such as "news,surveys". Swrve forgets a withdrawn consent only if it
 * gets the new text, which is empty if no consent is left. Undefined if the consents aren't known yet.
 */
export function privacyPreference(consents: readonly UserConsent[]): string | undefined {
  if (consents.length === 0) return undefined;
  return consents
    .filter(({ id, value }) => value === ConsentAction.ACCEPT && Object.hasOwn(SWRVE_CONSENTS_VALUES_MAP, id))
    .map(({ id }) => SWRVE_CONSENTS_VALUES_MAP[id])
    .join(',');
}
