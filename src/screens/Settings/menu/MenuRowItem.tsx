import { ForwardIcon } from 'src/components/images/icons';
import { SettingsRowItem } from 'src/components/settings/SettingsRowItem';
import { SettingsMenuActionType } from 'src/environments/settingsMenuActionType';
import { lookOf, type MenuRow, type MenuViewer } from './menuRow';
import { UserSectionRowItem } from './UserSectionRowItem';

interface MenuRowItemProps {
  row: MenuRow;
  viewer: MenuViewer;
  bodyColor?: string;
  onPress: (row: MenuRow) => void;
}

export function MenuRowItem({ row, viewer, bodyColor, onPress }: MenuRowItemProps) {
  if (row.action.type === SettingsMenuActionType.SWITCH_USER) return <UserSectionRowItem />;
  const look = lookOf(row, viewer);
  if (!look) return null;
  return (
    <SettingsRowItem
      item={look.item ?? row}
      subTitle={look.subTitle}
      subtitleNumberOfLines={3}
      SvgLeftImage={look.LeftIcon}
      SvgRightImage={look.hasArrow ? ForwardIcon : undefined}
      disabled={look.disabled}
      bodyColor={bodyColor}
      onPress={() => onPress(row)}
    />
  );
}
