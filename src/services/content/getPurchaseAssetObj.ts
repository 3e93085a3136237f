import { translate } from 'src/services/locale/translationSetup';
import { listOf, number, type Read, record, text } from 'src/services/records/readers';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

/** The purchase page's own codes for renting and buying. */
export const PurchseOptionType = { RENTAL: '2', EST: '0' } as const;

/** An offer to rent or buy a title. */
const readOffer = record(
  {
    offerId: text,
    /** A key of `PurchseOptionType`. */
    type: text,
    /** In hundredths of the currency unit. */
    price: number,
    currency: text,
    /** A text. The first number in it is the rental period in hours. */
    rentalDuration: text,
  },
  'offerId',
  'price',
);
export type PurchaseOffer = Read<typeof readOffer>;

export const readOffers = record({ offers: listOf(readOffer) });

/** "49.00" */
export const shownPrice = ({ price }: PurchaseOffer) => (Number(price) / 100).toFixed(2);

/** The first number of the rental period, or an empty text if there is none. */
export const rentalHours = ({ rentalDuration }: PurchaseOffer) => rentalDuration?.match(/\d+/)?.[0] ?? '';

/** The values for the placeholders of the purchase page. */
export function getPurchaseAssetObj(offer: PurchaseOffer, title: string) {
  const isKnown = Object.hasOwn(PurchseOptionType, offer.type ?? '');
  const actionType = isKnown ? PurchseOptionType[offer.type as keyof typeof PurchseOptionType] : undefined;
  // The replacements are functions, because `replace` gives a "$" in a replacement text a special meaning.
  const priceText = (key: string) =>
    translate(key)
      .replace('%price%', () => shownPrice(offer))
      .replace('%currency%', () => offer.currency ?? '');

  const values = {
    movieTitle: title,
    rentInfo1: translate(UI_TEXT_KEYS.SCREEN_PASSWORD_FORM_RENTAL_PERIOD_TEXT).replace(
      '%hours%',
      rentalHours(offer) || '0',
    ),
    purchaseInfo1: translate(UI_TEXT_KEYS.SCREEN_PASSWORD_FORM_BUY_PERIOD_TEXT),
    purchaseInfo2: translate(UI_TEXT_KEYS.SCREEN_PASSWORD_FORM_RENTAL_DEVICE_INFO),
    rentPriceAction:
      actionType === PurchseOptionType.RENTAL ? priceText(UI_TEXT_KEYS.SCREEN_PASSWORD_FORM_RENT_BUTTON) : '',
    rentPriceAmount: '',
    purchasePriceAction:
      actionType === PurchseOptionType.EST ? priceText(UI_TEXT_KEYS.SCREEN_PASSWORD_FORM_BUY_BUTTON) : '',
    purchasePriceAmount: '',
    extraInfo1: '',
    extraInfo2: '',
    actionType,
  };
  return Object.entries(values).map(([target, value]) => ({ type: 'placeholder', target, value }));
}
