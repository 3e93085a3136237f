import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import type { PageStyling } from 'src/config/types';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { navigateToScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { MAX_NAME_DISPLAY_LENGTH } from 'src/services/profiles/profileNames';
import type { Profile } from 'src/services/profiles/profileTypes';
import { selectActiveProfile, selectProfiles } from 'src/store/profiles/selectors';
import { ProfileItem } from '../tile/ProfileItem';
import { selectionTiles } from './selectionTexts';

interface ProfileTilesProps {
  isManaging: boolean;
  onPress: (profile: Profile, index: number) => void;
  pageStyle: PageStyling;
  /** The start of the test ID of a profile. Its index is added to it. */
  testID: string;
}

/** The account's profiles, and a tile to add another one. */
export function ProfileTiles({ isManaging, onPress, pageStyle, testID }: ProfileTilesProps) {
  const activeProfileId = useSelector(selectActiveProfile)?.id;
  return (
    <ScrollView
      scrollEnabled={!isTablet}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.tiles}
    >
      {selectionTiles(useSelector(selectProfiles)).map((profile, index) =>
        profile.id ? (
          <ProfileItem
            key={profile.id}
            item={profile}
            index={index}
            handleOnPress={onPress}
            pageStyle={pageStyle}
            isCurrentProfile={profile.id === activeProfileId}
            isEditMode={isManaging}
            showProfileType={false}
            showKidsOverlay
            nameLength={MAX_NAME_DISPLAY_LENGTH}
            testID={`${testID}_${index}`}
            pressableContainerStyle={styles.tile}
          />
        ) : (
          <ProfileItem
            key="new"
            item={profile}
            handleOnPress={() => navigateToScreen(SCREEN.PROFILE_ADD)}
            pageStyle={pageStyle}
            isCreateNewProfile
            showProfileType={false}
            testID={`${APPIUM_KEYS.PROFILES.WHO_IS_WATCHING.ADD_PROFILE_BUTTON}_${index}`}
            pressableContainerStyle={styles.tile}
          />
        ),
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  tiles: {
    flexDirection: 'row',
    flexWrap: isTablet ? 'nowrap' : 'wrap',
    justifyContent: isTablet ? 'center' : 'flex-start',
    alignItems: isTablet ? 'center' : 'flex-start',
    flexGrow: isTablet ? 1 : 0,
    paddingHorizontal: widthPercentageToDP(24, 44),
    // Room for the ring around a tile that has the keyboard's focus.
    paddingTop: 4,
  },
  tile: isTablet ? {} : { flexGrow: 0, flexShrink: 0, flexBasis: '50%' },
});
