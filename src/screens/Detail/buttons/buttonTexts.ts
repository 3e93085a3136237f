import { type PurchaseOffer, rentalHours, shownPrice } from 'src/services/content/getPurchaseAssetObj';
import { formattingPlaybackButton, formattingSeriesButton } from 'src/services/content/itemTexts';
import { isEpisode, isSeries } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import type { ContentProvider } from 'src/services/data-manager/partners';
import { translate } from 'src/services/locale/translationSetup';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

/** Returns a text such as "Resume S2 E5" for a series or an episode, and a text key for other items. */
export const watchLabel = (item: ContentMetadata, bookmark: number, isFinished: boolean) =>
  isEpisode(item) || isSeries(item)
    ? formattingSeriesButton(item, bookmark, isFinished)
    : formattingPlaybackButton(bookmark, isFinished);

/** Returns a text such as "Rent (48h) 49.00 NOK". */
export function offerLabel(offer: PurchaseOffer, isRent: boolean): string {
  const template = isRent
    ? translate(UI_TEXT_KEYS.SCREEN_DETAIL_PAGE_RENT_BUTTON).replace('%HOURS%', rentalHours(offer))
    : translate(UI_TEXT_KEYS.SCREEN_DETAIL_PAGE_BUY_BUTTON);
  return template.replace('%price%', shownPrice(offer)).replace('%currency%', () => offer.currency ?? '');
}

const TEXTS = LANGUAGE_KEYS.PROGRAM_DETAILS;

/**
 * Returns "Watch on Viasund", or "Activate Viasund" if the user hasn't connected their subscription to that service
 * yet.
 */
export function partnerAppLabel(provider: ContentProvider | undefined, isNotActivated: boolean): string {
  const name = provider?.appButtonText || provider?.appName || provider?.name;
  if (!name) {
    return translate(
      isNotActivated ? TEXTS.FALLBACK_SCREEN_DETAIL_ACTIVATE_PROVIDER_BUTTON : TEXTS.FALLBACK_SCREEN_WATCH_ON_BUTTON,
    );
  }
  const template = isNotActivated ? TEXTS.SCREEN_DETAIL_ACTIVATE_PROVIDER_BUTTON : TEXTS.SCREEN_DETAIL_WATCH_ON_BUTTON;
  return translate(template).replace('%provider_name%', () => name);
}
