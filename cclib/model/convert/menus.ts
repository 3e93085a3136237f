import type { CCLogger } from 'cclib/ccLogger';
import type { MainMenu, MenuItem } from 'cclib/serialization/menus';
import { CcMenuItemType } from '../enumerations';
import { CcMainMenu, CcMenuItem } from '../menus';
import type { CcPageConfig } from '../pages';
import { mapAppLink } from './items';
import { lookUp } from './lookUp';

type SubMenus = ReadonlyMap<string, CcMainMenu>;

const NO_SUB_MENUS: SubMenus = new Map();

/**
 * Converts a menu. `pages` are the pages that the user may see. Sub-menus are converted first, without sub-menus of
 * their own: this prevents an endless loop when two menus refer to each other.
 */
export function toCcMainMenu(
  menu: MainMenu,
  pages: ReadonlyMap<string, CcPageConfig>,
  logger: CCLogger,
  subMenus: SubMenus = NO_SUB_MENUS,
): CcMainMenu {
  const toCcMenuItem = (item: MenuItem): CcMenuItem =>
    new CcMenuItem({
      ...item,
      page: lookUp(pages, item.pageId),
      appLink: mapAppLink(item),
      subMenu: lookUp(subMenus, item.submenuId),
    });
  return new CcMainMenu({
    ...menu,
    bindToPages: menu.bindToPages ?? false,
    menuItems: menu.menuItems.map(toCcMenuItem).filter((item) => leadsSomewhere(item, logger)),
  });
}

function leadsSomewhere({ type, title, page, appLink }: CcMenuItem, logger: CCLogger): boolean {
  if (type === CcMenuItemType.PAGE && !page) {
    logger.logError(`Menu item ${title} was filtered out due to type PAGE, but page is missing`);
    return false;
  }
  if (type === CcMenuItemType.APPLICATION && !appLink) {
    logger.logError(`Menu item ${title} was filtered out due to type APPLICATION, but appPackageName is missing`);
    return false;
  }
  return true;
}
