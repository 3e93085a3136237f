import type { ComponentType } from 'react';
import type { SettingsMenuItem as ConfiguredMenuItem } from 'src/environments/types';

/** An option on the page that opens from a row of the settings menu. */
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
  /** True if the row is also in a child's menu. */
  forKids?: boolean;
  LeftIcon?: ComponentType<{ width?: number; height?: number; fill?: string }>;
  testID?: string;
  action: Omit<ConfiguredMenuItem['action'], 'subpages'> & { subpages?: readonly SettingsMenuItem[] };
  items?: readonly SettingsChoice[];
  disabled?: boolean;
  swicthButton?: boolean;
  swicthEnabled?: boolean;
  /** False if only the row's switch can be pressed, not the row itself. */
  tappable?: boolean;
}

/** The params of a page that opens from a row of the settings menu. */
export interface SettingsPageParams {
  data: SettingsMenuItem;
  /** The header's title. */
  name: string;
}
