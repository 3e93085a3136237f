import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import type { AppModuleConfig } from 'src/config/types';

const { STRIPE, CARD } = APPIUM_KEYS.STRIPE;

/**
 * Returns the test ID of a row's header, and the first part of its cards' test IDs. If the row links to an app, both
 * contain the row's title. For any other row, `cards` contains its place on the page, and `header` is undefined,
 * because `StripeHeader` then makes the ID itself.
 */
export function rowTestIds({ title, items }: Pick<AppModuleConfig, 'title' | 'items'>, index: number) {
  const appLinkTitle = items?.some(({ action }) => action?.type === 'APP_LINK') ? title : undefined;
  return { header: appLinkTitle, cards: `${appLinkTitle || `${STRIPE}${index}`}_${CARD}` };
}
