import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { useDetailPageDataManager } from 'src/components/data/useDetailPageDataManager';
import { useLastWatchedEpisode } from 'src/components/data/useLastWatchedEpisode';
import { useHeaderConfig } from 'src/components/header/useHeaderConfig';
import { getUrlForImage } from 'src/components/images/getUrlForImage';
import { LoadFailure } from 'src/components/loading/LoadFailure';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { StyledText } from 'src/components/text/StyledText';
import { PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { episodeNumberText } from 'src/components/tiles/itemTexts';
import { getModuleStyle } from 'src/config/cardGeometry';
import { hexColorToRGBA } from 'src/config/colors';
import { EXTRA_IMAGE_SIZE_NAMES } from 'src/environments/builtInPages';
import { getScreenSize, isTablet } from 'src/platform/screen/scaling';
import { VodTypes } from 'src/services/content/enumerations';
import { isSeries } from 'src/services/content/typeGuards';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import { useTranslate } from 'src/services/locale/useTranslate';
import type { SCREEN } from 'src/services/navigation/screens';
import { showPlayer } from 'src/store/player/actions';
import type { StoreState } from 'src/store/state';
import { selectChannelById, selectPurchasedContent } from 'src/store/stripe/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
// biome-ignore lint/plugin: moves to src/components with the playback rules
import { streamOf } from '../Player/playback';
import type { ScreenProps } from '../screenProps';
import { EpisodeList } from './EpisodeList';
import { itemFacts } from './itemFacts';

/** All about one film, programme or series, and the way to play it. */
export function DetailPage({ route }: ScreenProps<SCREEN.DETAILS>) {
  const { item: shownItem, prevScreen, stripeTitle } = route.params;
  const { data, getDetailsData, isFetching, error } = useDetailPageDataManager();
  const item = data ?? shownItem;
  const translate = useTranslate();
  const dispatch = useDispatch();
  const { backgroundColor, bodyColor } = usePageStyleFromTitle();

  useEffect(() => {
    getDetailsData({ item: shownItem });
  }, [getDetailsData, shownItem]);

  const pageScrollPosition = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    pageScrollPosition.value = contentOffset.y;
  });
  const { setCurrentHeadertitle } = useHeaderConfig({
    headerTransparent: true,
    pageScrollPosition,
    headerTitle: item.title,
    needsCast: true,
  });
  useEffect(() => setCurrentHeadertitle(item.title), [setCurrentHeadertitle, item.title]);

  const play = (videoItem: ContentMetadata) =>
    dispatch(
      showPlayer({
        videoItem,
        seasonsData: item.seasons ? (item as SeriesDetails) : undefined,
        swrveData: { playedFrom: prevScreen, stripeName: stripeTitle },
      }),
    );
  // An unknown item of a link comes back as empty as it was.
  const hasFailed = data ? !data.title : !!error;
  const playable = usePlayableItem(item);
  const background = backgroundColor ?? '#000000';
  const picture = getUrlForImage(item.images?.sizedImage, getModuleStyle(EXTRA_IMAGE_SIZE_NAMES.DETAIL_PAGE));

  return (
    <Animated.ScrollView
      onScroll={onScroll}
      scrollEventThrottle={16}
      style={{ backgroundColor }}
      contentContainerStyle={styles.page}
    >
      <View style={styles.hero}>
        <Image source={picture} contentFit="cover" transition={300} style={StyleSheet.absoluteFill} />
        <LinearGradient
          colors={[hexColorToRGBA(background, 0.35), hexColorToRGBA(background, 0), background]}
          locations={[0, 0.4, 1]}
          style={StyleSheet.absoluteFill}
        />
      </View>
      <View style={styles.about}>
        <StyledText role="heading" category="title1" testID={APPIUM_KEYS.DETAIL.TITLE} style={{ color: bodyColor }}>
          {item.title}
        </StyledText>
        <StyledText category="body2" color="low_contrast" testID={APPIUM_KEYS.DETAIL.METADATA}>
          {itemFacts(item, translate).join('  ·  ')}
        </StyledText>
        {playable ? (
          <ActionButton
            primaryButton
            isLocalized={false}
            title={`${translate(UI_TEXT_KEYS.SCREEN_DETAIL_PLAY_BUTTON)} ${episodeNumberText(playable, translate)}`.trim()}
            onPress={() => play(playable)}
            testID={APPIUM_KEYS.DETAIL.WATCH_BUTTON}
            borderOverwrite="transparent"
            buttonStyle={styles.play}
          />
        ) : null}
        <StyledText
          category="body1"
          testID={APPIUM_KEYS.DETAIL.DESCRIPTION}
          style={[styles.text, { color: bodyColor }]}
        >
          {item.description || item.summary || item.short_summary}
        </StyledText>
        {isFetching && !data ? <LoadingCircle size={32} /> : null}
        {hasFailed && !isFetching ? <LoadFailure onRetry={() => getDetailsData({ item: shownItem })} /> : null}
      </View>
      {item.seasons ? <EpisodeList seasons={item.seasons} onEpisodePress={play} /> : null}
    </Animated.ScrollView>
  );
}

/** For a series, the episode where the viewer left off. Nothing if the item isn't rented yet or has no stream. */
function usePlayableItem(item: ContentMetadata): ContentMetadata | undefined {
  const store = useStore<StoreState>();
  const purchases = useSelector(selectPurchasedContent);
  const { getLatestWatchedEpisode } = useLastWatchedEpisode();
  const isWholeSeries = isSeries(item);
  const candidate = isWholeSeries
    ? (getLatestWatchedEpisode(item as SeriesDetails) ?? item.seasons?.[0]?.episodes[0])
    : item;
  if (!candidate) return undefined;
  const isOwned = candidate.vod_type !== VodTypes.TVOD || purchases.some(({ assetId }) => assetId === candidate.id);
  const findChannel = (id: string | undefined) => selectChannelById(id)(store.getState());
  return isOwned && streamOf({ videoItem: candidate }, findChannel, Date.now()) ? candidate : undefined;
}

const styles = StyleSheet.create({
  page: { paddingBottom: 40 },
  hero: { width: '100%', height: Math.round(isTablet ? getScreenSize('height') * 0.62 : getScreenSize('width') * 0.8) },
  about: {
    marginTop: isTablet ? -160 : -56,
    paddingHorizontal: PAGE_MARGIN,
    gap: 12,
    maxWidth: 720,
  },
  play: { alignSelf: isTablet ? 'flex-start' : 'stretch', width: 'auto', minWidth: 228, marginTop: 4 },
  text: { lineHeight: 24, opacity: 0.85 },
});
