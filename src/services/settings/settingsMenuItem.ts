import type { ComponentType } from 'react';
import type { SettingsMenuItem as ConfiguredMenuItem } from 'src/environments/types';

/** One of the choices that a row's page lists. */
interface SettingsChoice {
  id: string;
  title: string;
  /** A second text, below the title. */
  value?: string;
  testID?: string;
}

/** A row of the settings menu. Texts are text keys. */
export interface SettingsMenuItem extends Omit<ConfiguredMenuItem, 'action'> {
  sectionId?: string;
  /** It stays in a child's menu. */
  forKids?: boolean;
  LeftIcon?: ComponentType<{ width?: number; height?: number; fill?: string }>;
  testID?: string;
  action: Omit<ConfiguredMenuItem['action'], 'subpages'> & { subpages?: readonly SettingsMenuItem[] };
  items?: readonly SettingsChoice[];
  disabled?: boolean;
  swicthButton?: boolean;
  swicthEnabled?: boolean;
  /** False on rows of which only the switch can be pressed. */
  tappable?: boolean;
}

/** What a page that belongs to a row of the menu is opened with. */
export interface SettingsPageParams {
  data: SettingsMenuItem;
  /** The header's title. */
  name: string;
}
