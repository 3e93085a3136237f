import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';
import { getUrlForImage } from 'src/components/images/getUrlForImage';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { formatMinutesToHours } from 'src/components/tiles/itemTexts';
import { getModuleStyle } from 'src/config/cardGeometry';
import { COLOR } from 'src/config/colors';
import { isTablet } from 'src/platform/screen/scaling';
import type { ContentMetadata, SeriesSeason } from 'src/services/content/types';
import { useTranslate } from 'src/services/locale/useTranslate';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

interface EpisodeListProps {
  seasons: readonly SeriesSeason[];
  onEpisodePress: (episode: ContentMetadata) => void;
}

const pictureSize = getModuleStyle('LANDSCAPE_M').stripe;

/** All episodes, season by season. A press plays one. */
export function EpisodeList({ seasons, onEpisodePress }: EpisodeListProps) {
  const translate = useTranslate();
  return seasons.map(({ seasonNumber, episodes }) => (
    <View key={seasonNumber ?? 'other'} style={styles.season}>
      <StyledText role="heading" category="title3" color="high_contrast">
        <LocalizedText
          textKey={
            seasonNumber
              ? UI_TEXT_KEYS.SCREEN_CARDS_SEASON
              : UI_TEXT_KEYS.SCREEN_DETAIL_PROGRAM_SEASON_TAB_OTHER_EPISODE
          }
          appendText={seasonNumber ? ` ${seasonNumber}` : ''}
        />
      </StyledText>
      {episodes.map((episode) => (
        <Pressable
          key={episode.id}
          role="button"
          testID={`${APPIUM_KEYS.DETAIL.EPISODE_STRIPE}${episode.id}`}
          onPress={() => onEpisodePress(episode)}
          style={({ pressed }) => [styles.episode, pressed && styles.pressed]}
        >
          <Image
            source={getUrlForImage(episode.images?.sizedImage, pictureSize)}
            contentFit="cover"
            style={styles.picture}
          />
          <View style={styles.texts}>
            <StyledText category="body1" color="high_contrast" numberOfLines={2}>
              {[episode.episode_no, episode.episode_title].filter(Boolean).join('. ')}
            </StyledText>
            <StyledText category="caption1" color="low_contrast">
              {formatMinutesToHours(episode.duration, translate)}
            </StyledText>
            <StyledText category="caption1" color="low_contrast" numberOfLines={2}>
              {episode.description}
            </StyledText>
          </View>
        </Pressable>
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({
  season: { marginTop: 32, paddingHorizontal: PAGE_MARGIN, gap: 16 },
  episode: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  pressed: { opacity: 0.6 },
  picture: {
    width: isTablet ? 206 : 128,
    aspectRatio: 16 / 9,
    borderRadius: 4,
    backgroundColor: COLOR.CYAN_BLUE,
  },
  texts: { flex: 1, maxWidth: 640, gap: 4 },
});
