import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { createIcon } from 'src/components/images/createIcon';
import { CheckIcon } from 'src/components/images/icons';
import { AvatarItem } from 'src/components/profiles/AvatarItem';
import { avatarSize } from 'src/components/profiles/profileLook';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { blackTransparent, hexColorToRGBA } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { current, useTestProps } from 'src/platform/accessibility';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import type { Profile } from 'src/services/profiles/profileTypes';
import { selectUserAvatarUrlByKey } from 'src/store/config/selectors';
import { EditIcon } from '../form/formIcons';
import { shortenName } from './shortenName';

interface ProfileItemProps {
  item: Profile;
  handleOnPress?: (item: Profile, index: number) => void;
  index?: number;
  pageStyle: PageStyling;
  /** Renders the tile that adds a profile. */
  isCreateNewProfile?: boolean;
  isCurrentProfile?: boolean;
  isEditMode?: boolean;
  showProfileType?: boolean;
  showKidsOverlay?: boolean;
  /** An avatar that the user has chosen, but not saved yet. */
  selectedAvatarUrl?: string;
  /** Names with more characters are shortened. Without this value, names are always shown in full. */
  nameLength?: number;
  testID?: string;
  /** The text key for what a press does, if it does something else than choosing the profile. */
  label?: string;
  containerStyle?: StyleProp<ViewStyle>;
  pressableContainerStyle?: StyleProp<ViewStyle>;
  /** The style of the initials, which are shown if the profile has no picture. */
  nameTextStyle?: StyleProp<TextStyle>;
  profileNameTextStyle?: StyleProp<TextStyle>;
  profileTypeTextStyle?: StyleProp<TextStyle>;
  checkmarkStyle?: StyleProp<ViewStyle>;
  checkMarkColor?: string;
}

const AddIcon = createIcon({ line: 'M12 4.5v15M4.5 12h15' });

export function ProfileItem({
  item,
  handleOnPress,
  index = 0,
  pageStyle,
  isCreateNewProfile = false,
  isCurrentProfile = false,
  isEditMode = false,
  showProfileType = true,
  showKidsOverlay = false,
  selectedAvatarUrl,
  nameLength,
  testID,
  label,
  checkMarkColor,
  ...overrides
}: ProfileItemProps) {
  const testProps = useTestProps();
  const translate = useTranslate();
  const storedAvatarUrl = useSelector(selectUserAvatarUrlByKey(item.avatarId));
  const avatarUrl = selectedAvatarUrl ?? storedAvatarUrl;
  const { bodyColor, foregroundColor, primaryColor } = pageStyle;
  const hasTypeLine = showProfileType && !isCreateNewProfile;

  return (
    <Pressable
      role="button"
      {...current(isCurrentProfile)}
      onPress={() => handleOnPress?.(item, index)}
      {...testProps(testID, translate(label || item.name))}
      style={({ pressed }) => [
        styles.tile,
        !showProfileType && styles.lastLine,
        overrides.pressableContainerStyle,
        pressed && handleOnPress && styles.pressed,
      ]}
    >
      <View style={overrides.containerStyle}>
        {isCreateNewProfile && (
          <View style={[avatarSize, styles.centred, { backgroundColor: foregroundColor }, overrides.containerStyle]}>
            <AddIcon width={40} height={40} fill={bodyColor} />
          </View>
        )}
        {(!isCreateNewProfile || avatarUrl) && (
          <AvatarItem
            avatarUrl={avatarUrl}
            profile={item}
            textStyle={[styles.initials, overrides.nameTextStyle]}
            pageStyle={pageStyle}
            showKidsOverlay={showKidsOverlay}
          />
        )}
        {isEditMode && (
          <View style={[avatarSize, styles.centred, styles.editMark]}>
            <EditIcon width={40} height={40} fill={bodyColor} />
          </View>
        )}
        {isCurrentProfile && (
          <View
            style={[styles.centred, styles.currentMark, { backgroundColor: primaryColor }, overrides.checkmarkStyle]}
          >
            <CheckIcon width={20} height={20} fill={checkMarkColor ?? bodyColor} />
          </View>
        )}
      </View>
      <LocalizedText
        textKey={shortenName(item.name, nameLength) || PROFILE_TEXT_KEYS.PROFILE_NAME_HINT_TEXT}
        // With large letters, "Add profile" needs two lines.
        numberOfLines={isCreateNewProfile ? 2 : 1}
        ellipsizeMode="tail"
        style={[styles.name, { color: bodyColor }, overrides.profileNameTextStyle]}
      />
      {hasTypeLine && (
        <LocalizedText
          textKey={
            item.default
              ? PROFILE_TEXT_KEYS.PROFILE_PROFILE_TYPE_OWNER
              : PROFILE_TEXT_KEYS.PROFILE_PROFILE_TYPE_STANDARD
          }
          style={[
            styles.type,
            styles.lastLine,
            { color: hexColorToRGBA(bodyColor, 0.7) },
            overrides.profileTypeTextStyle,
          ]}
        />
      )}
    </Pressable>
  );
}

const markSize = isTablet ? 32 : 28;

const styles = StyleSheet.create({
  tile: isTablet ? { alignItems: 'center', marginHorizontal: 8 } : { flex: 1, alignItems: 'center' },
  pressed: { opacity: 0.5 },
  lastLine: { marginBottom: isTablet ? 0 : 24 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  editMark: { position: 'absolute', backgroundColor: blackTransparent(0.5) },
  currentMark: {
    position: 'absolute',
    top: widthPercentageToDP(76, 100),
    left: widthPercentageToDP(76, 96),
    width: markSize,
    height: markSize,
    borderRadius: markSize / 2,
  },
  initials: { fontFamily: Fonts.main.extrabold, fontSize: isTablet ? 48 : 32, lineHeight: isTablet ? 60 : 40 },
  name: { marginTop: 8, maxWidth: '100%', textAlign: 'center', fontFamily: Fonts.main.bold, fontSize: 14 },
  type: { fontFamily: Fonts.main.regular, fontSize: 12 },
});
