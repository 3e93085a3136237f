import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { avatarPlaceholder } from 'src/components/images/Images';
import { CheckIcon, EmptyAvatarIcon, PersonIcon } from 'src/components/images/icons';
import { Fonts } from 'src/components/text/fonts';
import { backgroundTransparent, COLOR } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { Image, type ImageStyle } from 'src/platform/image';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { getInitialsFromName } from 'src/services/profiles/profileNames';
import type { Profile } from 'src/services/profiles/profileTypes';
import { selectLanguage } from 'src/store/user/selectors';
import { KidsTextImage } from './KidsTextImage';
import { avatarSize } from './profileLook';

interface AvatarItemProps {
  avatarUrl?: string;
  profile?: Partial<Profile>;
  /** Contains the colours of the check mark. */
  pageStyle?: PageStyling;
  isSelected?: boolean;
  showKidsOverlay?: boolean;
  /** Replaces the size that the profile screens use. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const WHITE = '#FFFFFF';

/**
 * A profile's round picture, or its initials if it has none. The account owner's profile shows a person icon while it
 * has no name.
 */
export function AvatarItem({
  avatarUrl,
  profile,
  pageStyle,
  isSelected = false,
  showKidsOverlay,
  style,
  textStyle,
}: AvatarItemProps) {
  const KidsLabel = KidsTextImage[useSelector(selectLanguage)];

  if (!profile && !avatarUrl) return <EmptyAvatarIcon width={32} height={32} fill={WHITE} />;
  if (profile?.default && !profile.name && !avatarUrl) {
    const { width = avatarSize.width, height = avatarSize.height } = StyleSheet.flatten(style) ?? {};
    return (
      <View style={[styles.placeholder, avatarSize, { width, height }]}>
        <PersonIcon width={width as number} height={height as number} fill={WHITE} />
      </View>
    );
  }
  return (
    <>
      {avatarUrl ? (
        <AvatarPicture key={avatarUrl} url={avatarUrl} style={[avatarSize, style]} />
      ) : (
        <View style={[styles.placeholder, avatarSize, style]}>
          {profile?.name && (
            <Text numberOfLines={1} style={[styles.initials, textStyle]}>
              {getInitialsFromName(profile.name)}
            </Text>
          )}
        </View>
      )}
      {showKidsOverlay && profile?.kids && KidsLabel && (
        <View style={[styles.kidsOverlay, avatarSize]}>
          <KidsLabel width={widthPercentageToDP(104, 120)} height={widthPercentageToDP(33, 38)} />
        </View>
      )}
      {isSelected && (
        <View style={[styles.badge, { backgroundColor: pageStyle?.primaryColor }]}>
          <CheckIcon width={18} height={18} fill={pageStyle?.bodyColor} />
        </View>
      )}
    </>
  );
}

/** The addresses of the pictures that have loaded since the client started. */
const loadedPictures = new Set<string>();

/**
 * Fades in over a grey figure, but only the first time. Each page has a header of its own, and the viewer's picture must
 * not turn into that figure on every new page.
 */
function AvatarPicture({ url, style }: { url: string; style: StyleProp<ViewStyle> }) {
  const [isNew] = useState(() => !loadedPictures.has(url));
  return (
    <Image
      source={url}
      placeholder={isNew ? avatarPlaceholder : undefined}
      placeholderContentFit="cover"
      transition={isNew ? 500 : undefined}
      onLoad={() => loadedPictures.add(url)}
      style={style as ImageStyle}
    />
  );
}

const badgeSize = widthPercentageToDP(28, 32);

const styles = StyleSheet.create({
  placeholder: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: COLOR.PROFILE_BACKGROUND,
    borderWidth: 2,
    borderColor: WHITE,
  },
  initials: {
    color: WHITE,
    fontFamily: Fonts.main.bold,
    fontSize: 14,
    lineHeight: 19.6,
    letterSpacing: -0.5,
    textAlign: 'center',
    textShadowColor: backgroundTransparent(0.25),
    textShadowRadius: 2,
    textShadowOffset: { width: 0, height: 1 },
  },
  kidsOverlay: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 8,
  },
  badge: {
    position: 'absolute',
    top: widthPercentageToDP(76, 100),
    left: widthPercentageToDP(76, 96),
    width: badgeSize,
    height: badgeSize,
    borderRadius: badgeSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
