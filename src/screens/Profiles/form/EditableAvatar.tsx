import { Pressable, StyleSheet, View } from 'react-native';
import { PersonIcon } from 'src/components/images/icons';
import { AvatarItem } from 'src/components/profiles/AvatarItem';
import { AVATAR_SIZE, avatarSize } from 'src/components/profiles/profileLook';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { blackTransparent, COLOR } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { useTestProps } from 'src/platform/accessibility';
import { useTranslate } from 'src/services/locale/useTranslate';
import { EditIcon } from './formIcons';

interface EditableAvatarProps {
  /** Undefined until the user has chosen a picture. */
  avatarUrl?: string;
  onPress: () => void;
  pageStyle: PageStyling;
  testID: string;
}

export function EditableAvatar({ avatarUrl, onPress, pageStyle, testID }: EditableAvatarProps) {
  const testProps = useTestProps();
  const translate = useTranslate();
  const label = translate(PROFILE_TEXT_KEYS.PROFILE_AVATAR_COLLECTION_TITLE);
  return (
    <Pressable role="button" onPress={onPress} {...testProps(testID, label)} style={styles.block}>
      <View>
        {avatarUrl === undefined ? (
          <View style={[avatarSize, styles.placeholder]}>
            <PersonIcon width={AVATAR_SIZE} height={AVATAR_SIZE} fill={COLOR.WHITE} />
          </View>
        ) : (
          <AvatarItem avatarUrl={avatarUrl} pageStyle={pageStyle} />
        )}
        <View style={[avatarSize, styles.veil]}>
          <EditIcon width={40} height={40} fill={pageStyle.bodyColor} />
        </View>
      </View>
      <LocalizedText textKey={PROFILE_TEXT_KEYS.PROFILE_NAME_HINT_TEXT} style={styles.caption} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 12 },
  placeholder: {
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: COLOR.WHITE,
    backgroundColor: COLOR.PROFILE_BACKGROUND,
  },
  veil: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: blackTransparent(0.5),
  },
  caption: { fontFamily: Fonts.main.bold, fontSize: 16, color: COLOR.WHITE },
});
