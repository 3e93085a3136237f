import { translate } from 'src/services/locale/translationSetup';
import { listOf, number, type Read, record, text } from 'src/services/records/readers';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

/** What the purchase page calls the two ways to pay. */
export const PurchseOptionType = { RENTAL: '2', EST: '0' } as const;

/** An offer has an id and a price. */
const readOffer = record(
  {
    offerId: text,
    /** A name of `PurchseOptionType`. */
    type: text,
    /** In hundredths. */
    price: number,
    currency: text,
    /** Its first number is the rental period in hours. */
    rentalDuration: text,
  },
  'offerId',
  'price',
);
export type PurchaseOffer = Read<typeof readOffer>;

export const readOffers = record({ offers: listOf(readOffer) });

/** "49.00" */
export const shownPrice = ({ price }: PurchaseOffer) => (Number(price) / 100).toFixed(2);

/** The first number of the period; empty without one. */
export const rentalHours = ({ rentalDuration }: PurchaseOffer) => rentalDuration?.match(/\d+/)?.[0] ?? '';

/** What the purchase page fills its placeholders with. */
export function getPurchaseAssetObj(offer: PurchaseOffer, title: string) {
  const isKnown = Object.hasOwn(PurchseOptionType, offer.type ?? '');
  const actionType = isKnown ? PurchseOptionType[offer.type as keyof typeof PurchseOptionType] : undefined;
  // Given as functions, so that no "$" of a value is taken for a pattern.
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
