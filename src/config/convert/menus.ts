import { type CCQCcMainMenu, CCQCcMenuItemType, CCQCcMenuType } from 'src/config/libraryAliases';
import { SCREEN_SETTINGS_CUSTOMER_SERVICE } from 'src/config/settingsTextKeys';
import type { MainMenuItem, SettingsMenuItem } from 'src/config/types';
import { LIVE_TV_CONFIG } from 'src/environments/builtInPages';
import { SettingsMenuActionType } from 'src/environments/settingsMenuActionType';

const firstMenu = (menus: readonly CCQCcMainMenu[], type: CCQCcMenuType) =>
  menus.find(({ menuType }) => menuType === type);

/**
 * Returns the entries for the tabs. An entry without a page opens the built-in TV page. An entry for another app gets
 * no page, and therefore no tab. It stays in the list, because links name the entries by their position.
 */
export const getMainMenu = (menus: readonly CCQCcMainMenu[]): MainMenuItem[] =>
  (firstMenu(menus, CCQCcMenuType.MAIN)?.menuItems ?? []).map(({ title, page, icon, type }) => ({
    title,
    id: page?.id ?? (type === CCQCcMenuItemType.APPLICATION ? '' : LIVE_TV_CONFIG.id),
    icon: icon ?? '',
  }));

export function getCustomerServiceMenu(menus: readonly CCQCcMainMenu[]) {
  const menu = firstMenu(menus, CCQCcMenuType.CUSTOMER_SERVICE);
  if (!menu) return undefined;
  const parent: SettingsMenuItem = {
    id: SCREEN_SETTINGS_CUSTOMER_SERVICE,
    title: SCREEN_SETTINGS_CUSTOMER_SERVICE,
    action: { type: SettingsMenuActionType.PARENT_MENU },
  };
  const entries = menu.menuItems.map(
    ({ title, subtitle, url }): SettingsMenuItem => ({
      id: title,
      title,
      hint: subtitle ?? undefined,
      action: { type: SettingsMenuActionType.CUSTOMER_SERVICE, url: url ?? undefined },
    }),
  );
  return { customer_service: [parent, ...entries] };
}
