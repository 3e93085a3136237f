import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { HitSlop } from 'src/components/buttons/HitSlop';
import { ICON_BUTTON_SIZE, SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { SearchIcon, SettingsIcon } from 'src/components/images/icons';
import { AvatarItem } from 'src/components/profiles/AvatarItem';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { useTestProps } from 'src/platform/accessibility';
import { isTablet } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { SCREEN } from 'src/services/navigation/screens';
import { selectIfUserIsGuest } from 'src/store/user/selectors';
import { HEADER_HEIGHT } from './headerHeight';
import type { HeaderNavigation } from './types';
import { useSharedHeaderBehaviour } from './useSharedHeaderBehaviour';

interface RootHeaderButtonsProps {
  /** Shown before the buttons that every root header has. */
  children?: ReactNode;
  avatarTestID?: string;
}

export function RootHeaderButtons({ children, avatarTestID }: RootHeaderButtonsProps) {
  const navigation = useNavigation<HeaderNavigation>();
  const testProps = useTestProps();
  const translate = useTranslate();
  const { bodyColor } = usePageStyleFromTitle();
  const isGuest = useSelector(selectIfUserIsGuest);
  const { avatarUrl, activeProfile, handleProfileSelectPress } = useSharedHeaderBehaviour();
  return (
    <View testID={APPIUM_KEYS.HEADER.RIGHT}>
      <View style={[commonStyles.headerDefaultPaddingRight, styles.row]}>
        {children}
        <SvgIconButton
          Svg={SearchIcon}
          fill={bodyColor}
          testID={APPIUM_KEYS.TOP_MENU.SEARCH}
          label="MODULE_MAIN_MENU_SEARCH"
          onPress={() => requestAnimationFrame(() => navigation.navigate(SCREEN.SEARCH))}
        />
        <SvgIconButton
          Svg={SettingsIcon}
          fill={bodyColor}
          testID={APPIUM_KEYS.TOP_MENU.ACCOUNT}
          label="SETTINGS_SECTION_TITLE"
          onPress={() => navigation.navigate(SCREEN.SETTINGS)}
        />
        {!isGuest && (
          <Pressable
            role="button"
            {...testProps(avatarTestID, activeProfile?.name || translate('PROFILE_PROFILE_SELECTION_TITLE'))}
            onPress={handleProfileSelectPress}
            style={({ pressed }) => [styles.avatar, pressed && styles.pressed]}
          >
            <HitSlop />
            <AvatarItem avatarUrl={avatarUrl} profile={activeProfile} style={styles.avatar} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

const AVATAR_SIZE = 32;
const GAP = isTablet ? 18 : 16;

/** The width of the buttons that follow `children`, including the gaps. */
export const ROOT_BUTTONS_WIDTH = AVATAR_SIZE + 2 * ICON_BUTTON_SIZE + 3 * GAP;

const styles = StyleSheet.create({
  row: { height: HEADER_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: GAP },
  avatar: { width: AVATAR_SIZE, height: AVATAR_SIZE, borderRadius: AVATAR_SIZE / 2 },
  pressed: { opacity: 0.5 },
});
