import { useCallback, useState } from 'react';
import { useSelector } from 'react-redux';
import { getMenuIcon } from 'src/components/images/getMenuIcon';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import type { MainMenuItem } from 'src/config/types';
import { isTablet } from 'src/platform/screen/scaling';
import { isUrl } from 'src/services/http/isUrl';
import { useTranslate } from 'src/services/locale/useTranslate';
import { selectMainMenuPagesConfig } from 'src/store/config/selectors';
import { IconButton } from './IconButton';
import { IconUrlButton } from './IconUrlButton';
import { ICON_POSITION } from './iconPosition';

export interface TabRoute {
  key: string;
  name: string;
  /** The tab's entry in the menu, as it was when the tab was added. */
  params?: Partial<MainMenuItem>;
  /** The tab's own stack, once a page has been opened in it. */
  state?: { key?: string; index?: number };
}

/** What the press of a tab needs to know about the session. */
export interface TabSession {
  isGuest: boolean;
  updatedConfigAvailable: boolean;
  currentLanguage: string;
}

export type OnTabPress = (
  route: TabRoute,
  isFocused: boolean,
  index: number,
  isGuest: boolean,
  updatedConfigAvailable: boolean,
  currentLanguage: string,
) => void;

interface TabProps extends TabSession {
  route: TabRoute;
  index: number;
  isFocused: boolean;
  bodyColor?: string;
  onPress: OnTabPress;
}

export function Tab({
  route,
  index,
  isFocused,
  bodyColor,
  isGuest,
  updatedConfigAvailable,
  currentLanguage,
  onPress,
}: TabProps) {
  const press = useCallback(
    () => onPress(route, isFocused, index, isGuest, updatedConfigAvailable, currentLanguage),
    [onPress, route, isFocused, index, isGuest, updatedConfigAvailable, currentLanguage],
  );
  const translate = useTranslate();
  // The route's params stay the same when a newer configuration changes the entry. They only count for a tab that the
  // operator has removed, and that stays until the viewer has closed what is open in it.
  const entry = useSelector(selectMainMenuPagesConfig).find(({ name }) => name === route.name)?.tab ?? route.params;
  const icon = entry?.icon ?? '';
  const [failedIcon, setFailedIcon] = useState<string>();
  const buttonProps = {
    isFocused,
    onPress: press,
    testID: `${APPIUM_KEYS.BOTTOM_BAR.FOOTER}${route.name.toLowerCase()}`,
    label: translate(entry?.title || route.name),
  };
  return isUrl(icon) && icon !== failedIcon ? (
    <IconUrlButton
      {...buttonProps}
      url={icon}
      tintColor={bodyColor}
      onError={() => setFailedIcon(icon)}
      iconPosition={isTablet ? ICON_POSITION.LEFT : ICON_POSITION.TOP}
    />
  ) : (
    <IconButton {...buttonProps} Icon={getMenuIcon(icon)} color={bodyColor} iconPosition={isTablet ? 'left' : 'top'} />
  );
}
