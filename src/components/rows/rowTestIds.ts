import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import type { AppModuleConfig } from 'src/config/types';

const { STRIPE, CARD } = APPIUM_KEYS.STRIPE;

/**
 * The test IDs by which UI automation finds a row's header and cards. They contain the row's place on its page, or the
 * row's title if it links to an app.
 */
export function rowTestIds({ title, items }: Pick<AppModuleConfig, 'title' | 'items'>, index: number) {
  const appLinkTitle = items?.some(({ action }) => action?.type === 'APP_LINK') ? title : undefined;
  return { header: appLinkTitle, cards: `${appLinkTitle || `${STRIPE}${index}`}_${CARD}` };
}
