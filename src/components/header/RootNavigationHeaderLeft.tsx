import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { MenuIcon } from 'src/components/images/icons';
import { useImageAspectRatio } from 'src/components/images/useImageAspectRatio';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { CCQCcPageIntent } from 'src/config/libraryAliases';
import { useTestProps } from 'src/platform/accessibility';
import { Image } from 'src/platform/image';
import { useTranslate } from 'src/services/locale/useTranslate';
import { SCREEN } from 'src/services/navigation/screens';
import { selectHomeTab, selectIfSideBarNavigation, selectLayoutConfig } from 'src/store/config/selectors';
import { HEADER_HEIGHT } from './headerHeight';
import type { HeaderNavigation } from './types';

const LOGO_HEIGHT = 32;
const MAX_LOGO_WIDTH = 120;

export function RootNavigationHeaderLeft() {
  const testProps = useTestProps();
  const translate = useTranslate();
  const navigation = useNavigation<HeaderNavigation>();
  const hasSideBar = useSelector(selectIfSideBarNavigation);
  const homeTab = useSelector(selectHomeTab);
  const { logo } = useSelector(selectLayoutConfig);
  const { bodyColor } = usePageStyleFromTitle();
  const aspectRatio = useImageAspectRatio(logo);

  if (hasSideBar) {
    const open = () => navigation.openDrawer?.();
    return <SvgIconButton Svg={MenuIcon} fill={bodyColor} label="MODULE_MAIN_MENU_MORE" onPress={open} />;
  }

  const goHome = () => {
    const intent = navigation.getState().routes[0]?.params?.moduleConfig?.intent;
    if (intent === CCQCcPageIntent.HOME.name) return;
    navigation.navigate(SCREEN.ROOT, { screen: homeTab });
  };
  return (
    <View testID={APPIUM_KEYS.HEADER.LEFT} style={[commonStyles.headerDefaultPaddingLeft, styles.container]}>
      <Pressable role="button" onPress={goHome}>
        <Image
          source={logo}
          contentFit="contain"
          {...testProps(APPIUM_KEYS.TOP_MENU.LOGO, translate('MODULE_MAIN_MENU_HOME'))}
          style={[styles.logo, { width: Math.min(MAX_LOGO_WIDTH, LOGO_HEIGHT * aspectRatio) }]}
        />
      </Pressable>
    </View>
  );
}

/**
 * For the header options of a navigator. The navigator calls this function instead of rendering it as a component, so
 * the function itself must not use hooks.
 */
export const renderRootHeaderLeft = () => <RootNavigationHeaderLeft />;

const styles = StyleSheet.create({
  container: { alignSelf: 'stretch', justifyContent: 'flex-end' },
  logo: { height: LOGO_HEIGHT, marginBottom: (HEADER_HEIGHT - LOGO_HEIGHT) / 2 },
});
