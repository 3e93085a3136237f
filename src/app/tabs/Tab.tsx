import { useCallback } from 'react';
import { getMenuIcon } from 'src/components/images/getMenuIcon';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import type { MainMenuItem } from 'src/config/types';
import { isTablet } from 'src/platform/screen/scaling';
import { isUrl } from 'src/services/http/isUrl';
import { useTranslate } from 'src/services/locale/useTranslate';
import { IconButton } from './IconButton';
import { IconUrlButton } from './IconUrlButton';
import { ICON_POSITION } from './iconPosition';

export interface TabRoute {
  key: string;
  name: string;
  params?: MainMenuItem;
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
  const icon = route.params?.icon ?? '';
  const buttonProps = {
    isFocused,
    onPress: press,
    testID: `${APPIUM_KEYS.BOTTOM_BAR.FOOTER}${route.name.toLowerCase()}`,
    label: translate(route.params?.title || route.name),
  };
  return isUrl(icon) ? (
    <IconUrlButton
      {...buttonProps}
      url={icon}
      tintColor={bodyColor}
      iconPosition={isTablet ? ICON_POSITION.LEFT : ICON_POSITION.TOP}
    />
  ) : (
    <IconButton {...buttonProps} Icon={getMenuIcon(icon)} color={bodyColor} iconPosition={isTablet ? 'left' : 'top'} />
  );
}
