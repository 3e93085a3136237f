/*
 * Decodes the entries of the config's `menus` map, each with a list of menu items. A submenu isn't
 * nested: the item holds its id.
 */
import { CcMenuItemType, CcMenuType } from 'cclib/model/enumerations';
import { appLinkKeys } from './appLinkKeys';
import { type Decoded, flag, listOf, oneOf, orNull, otherwise, record, required, text } from './recordDecoder';

const menuType = oneOf(CcMenuType, { MAIN: 'main', CUSTOMER_SERVICE: 'customerService', SUB_MENU: 'submenu' });

const menuItemType = oneOf(CcMenuItemType, { PAGE: 'page', APPLICATION: 'application' });

/**
 * `title` is required, so a single item without it makes the whole document fail.
 */
const menuItem = record('quellar.model.internal.MenuItem', {
  icon: orNull(text),
  pageId: orNull(text),
  title: required(text),
  subtitle: orNull(text),
  url: orNull(text),
  ...appLinkKeys,
  /** The id of a menu of type SUB_MENU. */
  submenuId: orNull(text),
  type: otherwise(menuItemType, CcMenuItemType.UNKNOWN),
});
export type MenuItem = Decoded<typeof menuItem>;

/**
 * In lenient mode, a menu with an unknown `menuType` is treated as MAIN, not dropped.
 */
export const mainMenu = record('quellar.model.internal.MainMenu', {
  title: orNull(text),
  bindToPages: orNull(flag),
  menuType: otherwise(menuType, CcMenuType.MAIN),
  menuItems: otherwise(listOf(menuItem), []),
  displayConditions: orNull(text),
});
export type MainMenu = Decoded<typeof mainMenu>;
