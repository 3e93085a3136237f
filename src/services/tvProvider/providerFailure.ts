import { showToast } from 'src/platform/toast';
import type { TvProviderFailure } from 'src/platform/tvProvider';
import { translate } from 'src/services/locale/translationSetup';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

/** The codes of failures that the user is told about. All others result from the user's own actions. */
const UNAVAILABLE_CODES = ['1', '3'];

/** Undefined if the user has denied access to the TV provider account. */
export type ProviderFailure = TvProviderFailure | undefined;

export const isCancelled = (failure: ProviderFailure) => !!failure?.message?.includes('cancelled');

export function alertIfProviderUnavailable(failure: ProviderFailure) {
  if (UNAVAILABLE_CODES.includes(String(failure?.code))) {
    showToast(translate(LANGUAGE_KEYS.LOGIN.NOTIFICATION_TV_PROVIDER_AUTH_ERROR_MESSAGE));
  }
}

/** Whether a session was opened with a TV provider account. Its client id then contains "apple". */
export const isProviderSession = (signOn: { client_id?: string } | null) => !!signOn?.client_id?.includes('apple');
