import { CcMenuItemType, type CcMenuType } from './enumerations';
import type { AppLink } from './items';
import type { CcPageConfig } from './pages';
import { given, valueRecord } from './valueRecord';

interface MenuItemFields {
  title: string;
  subtitle?: string | null;
  url?: string | null;
  type?: CcMenuItemType;
  icon?: string | null;
  appLink?: AppLink | null;
  page?: CcPageConfig | null;
  /** The items of a sub-menu have no sub-menus themselves. */
  subMenu?: CcMainMenu | null;
}

export class CcMenuItem extends valueRecord<MenuItemFields>('CcMenuItem', {
  title: given,
  subtitle: null,
  url: null,
  type: CcMenuItemType.UNKNOWN,
  icon: null,
  appLink: null,
  page: null,
  subMenu: null,
}) {}

interface MainMenuFields {
  title?: string | null;
  bindToPages?: boolean;
  menuType: CcMenuType;
  menuItems?: readonly CcMenuItem[];
}

/** A menu of any type, not only the main menu. `menuType` tells which. */
export class CcMainMenu extends valueRecord<MainMenuFields>('CcMainMenu', {
  title: null,
  bindToPages: false,
  menuType: given,
  menuItems: [],
}) {}
