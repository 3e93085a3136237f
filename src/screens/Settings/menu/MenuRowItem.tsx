import { ForwardIcon } from 'src/components/images/icons';
import { SettingsRowItem } from 'src/components/settings/SettingsRowItem';
import { SettingsMenuActionType } from 'src/environments/settingsMenuActionType';
import type { SettingsMenuItem } from 'src/services/settings/settingsMenuItem';
import { type MenuViewer, menuRow } from './menuRow';
import { UserSectionRowItem } from './UserSectionRowItem';

interface MenuRowItemProps {
  item: SettingsMenuItem;
  viewer: MenuViewer;
  bodyColor?: string;
  onPress: (item: SettingsMenuItem) => void;
}

export function MenuRowItem({ item, viewer, bodyColor, onPress }: MenuRowItemProps) {
  if (item.action.type === SettingsMenuActionType.SWITCH_USER) return <UserSectionRowItem />;
  const row = menuRow(item, viewer);
  if (!row) return null;
  return (
    <SettingsRowItem
      item={row.item}
      subTitle={row.subTitle}
      subtitleNumberOfLines={3}
      SvgLeftImage={row.LeftIcon}
      SvgRightImage={row.opensPage ? ForwardIcon : undefined}
      disabled={row.disabled}
      bodyColor={bodyColor}
      onPress={onPress}
    />
  );
}
