import type { ComponentType } from 'react';
import type { Icon } from 'src/components/images/createIcon';
import type { Profile } from 'src/services/profiles/profileTypes';
import type { SettingsMenuItem } from 'src/services/settings/settingsMenuItem';
import type { ScreenNavigation } from '../../screenProps';

/** What the menu needs to know about its user. */
export interface MenuViewer {
  isGuest: boolean;
  isSignedIn: boolean;
  hasDeveloperOptions: boolean;
  hasPreview: boolean;
  environment: string;
  language: string;
  videoQualityId: string;
  profile?: Profile;
  countryCode: string;
}

/** A dialog that the menu opens after a press on a row. */
export type MenuDialog = ComponentType<{ navigation: ScreenNavigation; onClose: () => void }>;

/** What a press on a row can do. */
export interface Menu {
  navigation: ScreenNavigation;
  openDialog(dialog: MenuDialog): void;
  logIn(): void;
}

export interface RowLook {
  /** An item that the menu shows in place of the row. */
  item?: SettingsMenuItem;
  subTitle?: string;
  LeftIcon?: Icon;
  /** The row has an arrow, because a press opens another page. */
  hasArrow?: boolean;
  disabled?: boolean;
}

/** A row of the settings menu, with everything that it shows and does. */
export interface MenuRow extends SettingsMenuItem {
  /**
   * Returns what the row shows to this user besides its title and icon, or undefined if the row isn't for them. A row
   * without this function is for everyone.
   */
  look?(viewer: MenuViewer): RowLook | undefined;
  /** Without this function, a press opens the web page `action.url`. */
  press?(menu: Menu, row: MenuRow): void;
}

const FOR_EVERYONE: RowLook = { hasArrow: true };

export const lookOf = (row: MenuRow, viewer: MenuViewer) => (row.look ? row.look(viewer) : FOR_EVERYONE);
