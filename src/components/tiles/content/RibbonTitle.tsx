import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { roomForDescenders } from 'src/components/text/roomForDescenders';
import { StyledText } from 'src/components/text/StyledText';
import { useTranslate } from 'src/services/locale/useTranslate';
import { useTimeText } from 'src/services/refresh/useTimeText';
import { type TileItem, tileFields } from './tileItem';
import { type SubtitleContext, tileSubtitle, tileTitle } from './tileTexts';

interface RibbonTitleProps extends SubtitleContext {
  item: TileItem;
  style?: StyleProp<TextStyle>;
  numberOfLines?: number;
  shouldDisplayText?: boolean;
  /** Whether the texts are on the picture. This component then renders nothing. */
  needsOverlayMetadata?: boolean;
  subtitleStyle?: StyleProp<TextStyle>;
  needsSeasonAndEpisodeIndicator?: boolean;
}

/** A non-breaking space. If a line contained only a plain space, browsers would give it no height. */
const NO_TEXT = '\u00a0';

/** The lines below a tile's picture. They keep their height without a text, so that the tiles of a row stay level. */
export function RibbonTitle({
  item,
  style,
  numberOfLines = 1,
  shouldDisplayText = false,
  needsOverlayMetadata = false,
  subtitleStyle,
  needsSeasonAndEpisodeIndicator,
  isSportsPage,
  showDescription,
}: RibbonTitleProps) {
  useTranslate();
  const subtitle = useTimeText(() => tileSubtitle(tileFields(item), { isSportsPage, showDescription }));
  if (needsOverlayMetadata) return null;
  return (
    <View style={styles.lines}>
      <StyledText numberOfLines={numberOfLines} style={[styles.title, style]}>
        {shouldDisplayText ? tileTitle(tileFields(item), needsSeasonAndEpisodeIndicator) : NO_TEXT}
      </StyledText>
      {shouldDisplayText && !!subtitle && (
        <StyledText numberOfLines={1} style={[styles.subtitle, subtitleStyle]}>
          {subtitle}
        </StyledText>
      )}
    </View>
  );
}

export const titleLine = {
  fontFamily: Fonts.main.bold,
  fontSize: 14,
  lineHeight: 16,
  ...roomForDescenders(2),
} as const;

const styles = StyleSheet.create({
  lines: { flex: 1 },
  title: titleLine,
  subtitle: { fontFamily: Fonts.main.regular, fontSize: 12, lineHeight: 16 },
});
