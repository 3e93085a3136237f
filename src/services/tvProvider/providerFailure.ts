import { showToast } from 'src/platform/toast';
import type { TvProviderFailure } from 'src/platform/tvProvider';
import { translate } from 'src/services/locale/translationSetup';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

/** Other failure codes are the user's own doing. */
const UNAVAILABLE_CODES = ['1', '3'];

/** A refused access fails without saying anything. */
export type ProviderFailure = TvProviderFailure | undefined;

export const isCancelled = (failure: ProviderFailure) => !!failure?.message?.includes('cancelled');

export function tellIfProviderUnavailable(failure: ProviderFailure) {
  if (UNAVAILABLE_CODES.includes(String(failure?.code))) {
    showToast(translate(LANGUAGE_KEYS.LOGIN.NOTIFICATION_TV_PROVIDER_AUTH_ERROR_MESSAGE));
  }
}

/** Sessions that the TV provider opened carry its kind of client id. */
export const isProviderSession = (signOn: { client_id?: string } | null) => !!signOn?.client_id?.includes('apple');
