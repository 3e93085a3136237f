import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { Ribbon, type RibbonProps } from 'src/components/rows/ribbon/Ribbon';
import { useRemovalBanner } from 'src/components/rows/useRemovalBanner';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import type { PageStyling } from 'src/config/types';
import { isTablet } from 'src/platform/screen/scaling';
import { buildSeasonsList, inEpisodeOrder, noSeasonNumber } from 'src/services/content/seasons';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import { useTranslate } from 'src/services/locale/useTranslate';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { SeasonBottomSheet } from './SeasonBottomSheet';
import { SeasonsSelectorWide } from './SeasonsSelectorWide';
import { seasonOf, startIndex } from './shownSeason';
import { useSeasonSelectorDataManager } from './useSeasonSelectorDataManager';

type EpisodeTileOptions = Pick<
  RibbonProps,
  'moduleStyle' | 'handleShowLoginDialog' | 'playDisabled' | 'handleShowDescription'
>;

interface SeasonsProps extends EpisodeTileOptions {
  /** The series. */
  item: SeriesDetails;
  /** The item that the page shows or the player plays. */
  currentItem: ContentMetadata;
  /**
   * Called with the pressed episode, or with the first episode when the user chooses a season. In both cases, the
   * `title` of the episode is replaced by that of the series.
   */
  handlePress: (episode: ContentMetadata) => void;
  pageStyle: PageStyling;
  isPlayer?: boolean;
  episodeFilter?: (episode: ContentMetadata) => boolean;
  testID?: string;
}

/** The episodes of a series, season by season. */
export function Seasons({
  item,
  currentItem,
  handlePress,
  pageStyle,
  isPlayer = false,
  episodeFilter,
  testID,
  ...tile
}: SeasonsProps) {
  const label = useTranslate()(UI_TEXT_KEYS.SCREEN_DETAIL_SEASON_TAB_SELECTOR);
  const removal = useRemovalBanner(pageStyle);
  const series = useSeriesWithSeasons(item);
  const list = useMemo(() => buildSeasonsList(label, series, episodeFilter), [label, series, episodeFilter]);
  const [picked, setPicked] = useState<{ season_no: number; currentItem: ContentMetadata }>();

  const episodesOf = (number: number | undefined) => list.find(({ season_no }) => season_no === number)?.episodes;
  // When the user chooses a season, the page changes to its first episode, but the player's item stays the same. The choice
  // counts until another item is shown that isn't in this season.
  const isPickValid =
    picked?.currentItem === currentItem || episodesOf(picked?.season_no)?.some(({ id }) => id === currentItem.id);
  const selected = picked && isPickValid ? picked.season_no : seasonOf(currentItem, list);
  const selectedEpisodes = episodesOf(selected);
  const episodes = useMemo(() => inEpisodeOrder(selectedEpisodes), [selectedEpisodes]);

  const reportEpisode = (episode: ContentMetadata) => handlePress({ ...episode, title: item.title ?? '' });

  const pickSeason = (season_no: number) => {
    setPicked({ season_no, currentItem });
    const [first] = inEpisodeOrder(episodesOf(season_no));
    if (first) reportEpisode(first);
  };

  const Picker = isTablet || isPlayer ? SeasonsSelectorWide : SeasonBottomSheet;
  return (
    <View>
      {list.length > 0 ? (
        <Picker
          list={list}
          selected={selected ?? noSeasonNumber}
          onSelect={pickSeason}
          pageStyle={pageStyle}
          testID={testID}
        />
      ) : (
        <View style={{ height: 25 }} />
      )}
      <Ribbon
        {...tile}
        {...removal}
        key={selected}
        items={episodes}
        template="LANDSCAPE_M"
        pageStyle={pageStyle}
        needsLogo={false}
        initialScrollIndex={startIndex(currentItem, episodes)}
        testIDPrefix={APPIUM_KEYS.DETAIL.EPISODE_STRIPE}
        onPress={(episode) => reportEpisode(episode as ContentMetadata)}
        selectedItemId={currentItem.id}
        isSeriesDetailPage
        showDescription
        seasonsData={item}
        forceFlatlist
      />
    </View>
  );
}

/** Returns the series with its seasons. If the seasons are missing, this loads them. */
function useSeriesWithSeasons(item: SeriesDetails): SeriesDetails | undefined {
  const { data, getStripeData } = useSeasonSelectorDataManager(item);
  const isComplete = !!item.seasons;
  useEffect(() => {
    if (!isComplete) void getStripeData();
  }, [isComplete, getStripeData]);
  return isComplete ? item : (data?.items[0] as SeriesDetails | undefined);
}
