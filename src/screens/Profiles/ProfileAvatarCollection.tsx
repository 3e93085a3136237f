import { useNavigation } from '@react-navigation/native';
import { FlatList, Pressable, StyleSheet } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { AvatarItem } from 'src/components/profiles/AvatarItem';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { COLOR } from 'src/config/colors';
import type { UserAvatar } from 'src/config/types';
import { option, useTestProps } from 'src/platform/accessibility';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import type { ProfileAvatarCollectionParams } from 'src/services/navigation/routeParams';
import { selectUserAvatars } from 'src/store/config/selectors';
import { CloseButton } from './form/CloseButton';

interface ProfileAvatarCollectionProps {
  route: { params: ProfileAvatarCollectionParams };
}

const testIds = APPIUM_KEYS.PROFILES.AVATAR_PAGE;
const GRID_PADDING = 40;

export function ProfileAvatarCollection({ route }: ProfileAvatarCollectionProps) {
  const { selectedProfileKey, handleOnPress } = route.params;
  const testProps = useTestProps();
  const navigation = useNavigation();
  const pageStyle = usePageStyleOfOwnScreen();
  const { bottom } = useSafeAreaInsets();
  const avatars = useSelector(selectUserAvatars);

  /** Screen readers announce the position of a picture, because the pictures have no names. */
  const placeInList = (index: number) => `${index + 1} / ${avatars?.length}`;
  const pick = (avatar: UserAvatar) => {
    if (leaveScreen(navigation)) handleOnPress(avatar);
  };

  return (
    <SafeAreaView
      edges={['top', 'left', 'right']}
      style={[commonStyles.flex, { backgroundColor: pageStyle.backgroundColor }]}
    >
      <LocalizedText
        role="heading"
        textKey={PROFILE_TEXT_KEYS.PROFILE_AVATAR_COLLECTION_TITLE}
        {...testProps(testIds.TITLE)}
        style={styles.title}
      />
      <FlatList
        data={avatars}
        keyExtractor={({ key }) => key}
        numColumns={isTablet ? 6 : 3}
        columnWrapperStyle={styles.row}
        contentContainerStyle={[styles.grid, { paddingBottom: GRID_PADDING + bottom }]}
        showsVerticalScrollIndicator={false}
        renderItem={({ item: avatar, index }) => (
          <Pressable
            {...option(avatar.key === selectedProfileKey)}
            onPress={() => pick(avatar)}
            {...testProps(`${testIds.AVATARS}_${index}`, placeInList(index))}
          >
            <AvatarItem avatarUrl={avatar.value} pageStyle={pageStyle} isSelected={avatar.key === selectedProfileKey} />
          </Pressable>
        )}
      />
      <CloseButton onPress={() => leaveScreen(navigation)} color={pageStyle.bodyColor} testID={testIds.EXIT_BUTTON} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  title: {
    marginVertical: 12,
    marginHorizontal: widthPercentageToDP(16, 44),
    fontFamily: Fonts.main.bold,
    fontSize: 20,
    color: COLOR.WHITE,
  },
  // Because of rounding, a row can be one pixel too wide. This padding belongs to the content of the list, so the extra
  // pixel is still inside the list and isn't cut off.
  grid: {
    paddingHorizontal: widthPercentageToDP(16, 44),
    paddingTop: GRID_PADDING,
    gap: 56,
  },
  row: { gap: widthPercentageToDP(8, 16) },
});
