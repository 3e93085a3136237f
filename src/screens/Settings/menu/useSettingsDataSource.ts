import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { SettingsMenuActionType } from 'src/environments/settingsMenuActionType';
import type { SettingsMenuItem as ConfiguredMenuItem } from 'src/environments/types';
import { selectCustomerService } from 'src/store/config/selectors';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { selectIfUserIsGuest } from 'src/store/user/selectors';
import {
  consentsSettingsItem,
  customerServiceRowStyle,
  localAppSettingConfig,
  settingsSections,
} from './localAppSettingConfig';
import type { MenuRow } from './menuRow';

export interface SettingsSection {
  id: string;
  title: string;
  items: readonly MenuRow[];
}

interface MenuOwner {
  isGuest: boolean;
  isKid: boolean;
  customerService?: ConfiguredMenuItem;
}

/** The rows of the settings menu: one list for a guest, titled sections for everyone else. */
export function useSettingsDataSource() {
  const isGuest = useSelector(selectIfUserIsGuest);
  const isKid = !!useSelector(selectActiveProfile)?.kids;
  const customerService = useSelector(selectCustomerService);
  return useMemo(() => settingsMenuOf({ isGuest, isKid, customerService }), [isGuest, isKid, customerService]);
}

export function settingsMenuOf({
  isGuest,
  isKid,
  customerService,
}: MenuOwner): readonly MenuRow[] | readonly SettingsSection[] {
  const items = localAppSettingConfig.filter(({ disabled }) => !disabled);
  if (isGuest) return items;

  items.splice(-2, 0, consentsSettingsItem, ...(customerService ? [customerServiceRow(customerService)] : []));
  const shown = isKid ? items.filter(({ forKids }) => forKids) : items;
  return settingsSections.map(({ id, title }) => ({
    id,
    title,
    items: shown.filter(({ sectionId }) => sectionId === id),
  }));
}

const customerServiceRow = (entry: ConfiguredMenuItem): MenuRow => ({
  ...entry,
  ...customerServiceRowStyle,
  action: { ...entry.action, type: SettingsMenuActionType.SUPPORT },
});
