import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getUrlForImage } from 'src/components/images/getUrlForImage';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { blackTransparent, COLOR, whiteTransparent } from 'src/config/colors';
import type { CardGeometry, EditorialItem } from 'src/config/types';
import { isEditorialMetadata, isNowNextData, isTvChannel } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { useTranslate } from 'src/services/locale/useTranslate';
import { airTimeText, tileTitle } from './itemTexts';

export type TileItem = ContentMetadata | EditorialItem;

interface TileProps {
  item: TileItem;
  card: Partial<CardGeometry>;
  /** Portrait pictures and banners carry their title themselves. */
  hasTitle?: boolean;
  /** Writes the title over the picture. */
  titleOver?: 'large' | 'small';
  onPress: (item: TileItem) => void;
  testID?: string;
}

/** One item of a row or grid: its picture, and its title unless the picture shows it. */
export const Tile = memo(function Tile({ item, card, hasTitle = false, titleOver, onPress, testID }: TileProps) {
  const translate = useTranslate();
  const [hasFailed, setHasFailed] = useState(false);
  const { title, subtitle, picture, isLogo } = tileLook(item, card, translate);
  const { width = 216, aspectRatio = 16 / 9, borderRadius = 4 } = card;

  return (
    <Pressable
      role="button"
      aria-label={title}
      testID={testID}
      onPress={() => onPress(item)}
      style={({ pressed }) => [{ width }, pressed && styles.pressed]}
    >
      <View style={[styles.picture, { height: Math.round(width / aspectRatio), borderRadius }]}>
        {picture && !hasFailed ? (
          <Image
            source={picture}
            contentFit={isLogo ? 'contain' : 'cover'}
            transition={200}
            recyclingKey={picture}
            onError={() => setHasFailed(true)}
            style={isLogo ? styles.logo : StyleSheet.absoluteFill}
          />
        ) : (
          <StyledText category="body2" color="high_contrast" center numberOfLines={3} style={styles.standIn}>
            {title}
          </StyledText>
        )}
        {titleOver && (
          <LinearGradient colors={['transparent', blackTransparent(0.6)]} style={[styles.over, styles[titleOver]]}>
            {titleOver === 'large' && (
              <StyledText category="body1" color="high_contrast">
                {subtitle}
              </StyledText>
            )}
            <StyledText category={titleOver === 'large' ? 'title1' : 'body1'} color="high_contrast" numberOfLines={2}>
              {title}
            </StyledText>
          </LinearGradient>
        )}
      </View>
      {hasTitle && !isLogo && (
        <View style={styles.texts}>
          <StyledText numberOfLines={1} style={styles.title}>
            {title}
          </StyledText>
          <StyledText category="caption1" color="low_contrast" numberOfLines={1}>
            {subtitle}
          </StyledText>
        </View>
      )}
    </Pressable>
  );
});

function tileLook(item: TileItem, card: Partial<CardGeometry>, translate: (key: string) => string) {
  const { imageWidth, imageHeight, aspectRatio } = card;
  // In the card's own proportions: pictures carry titles, which a cut would take letters from.
  const size = {
    imageWidth,
    imageHeight: imageWidth && aspectRatio ? Math.round(imageWidth / aspectRatio) : imageHeight,
  };
  if (isEditorialMetadata(item)) {
    const { title = '', subtitle = '', style } = item as EditorialItem;
    return {
      title: translate(title),
      subtitle: translate(subtitle),
      picture: getUrlForImage(style.background_image, size, true),
      isLogo: false,
    };
  }
  const content = item as ContentMetadata;
  if (isTvChannel(content)) {
    return { title: content.title ?? '', subtitle: '', picture: content.images?.logo, isLogo: true };
  }
  const shown = isNowNextData(content) ? content.now : content;
  return {
    title: tileTitle(shown, translate),
    subtitle: airTimeText(shown),
    picture: getUrlForImage(shown.images?.sizedImage, size) ?? shown.images?.cover_2_3,
    isLogo: false,
  };
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  picture: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.CYAN_BLUE },
  logo: { width: '64%', height: '56%' },
  over: { position: 'absolute', left: 0, right: 0, bottom: 0, gap: 4 },
  large: { padding: 40 },
  small: { padding: 12, paddingTop: 32 },
  standIn: { padding: 8 },
  texts: { height: 44, paddingTop: 6, gap: 2 },
  title: { fontFamily: Fonts.main.bold, fontSize: 14, lineHeight: 18, color: whiteTransparent(0.93) },
});
