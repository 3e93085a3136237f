import { type ComponentProps, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { useBookmark } from 'src/components/bookmarks/useBookmark';
import { CastHint } from 'src/components/cast/hint/CastHint';
import { useDescriptionOverlay } from 'src/components/description/useDescriptionOverlay';
import { DetailActions } from 'src/components/favourites/DetailActions';
import { DetailPageImage } from 'src/components/hero/DetailPageImage';
import { LoginRequiredDialog } from 'src/components/login/LoginRequiredDialog';
import { DetailPageEmbeddedPlayer } from 'src/components/player/embedded/DetailPageEmbeddedPlayer';
import { Seasons } from 'src/components/seasons/Seasons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { getModuleStyle } from 'src/config/cardGeometry';
import type { PageStyling } from 'src/config/types';
import { isTablet, screenHeight } from 'src/platform/screen/scaling';
import { getFavoriteType } from 'src/services/content/favorites';
import { formattingCastData, formattingMetaData } from 'src/services/content/itemTexts';
import { isEpisode, isProgramMetadata, isSeries } from 'src/services/content/typeGuards';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import { getDetailPageIntent } from 'src/services/navigation/pageIntents';
import type { DetailsParams } from 'src/services/navigation/routeParams';
import { ageLimitOf } from 'src/services/profiles/ageLimit';
import { selectPageConfigByIntent } from 'src/store/config/selectors';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { selectChannelById } from 'src/store/stripe/selectors';
import { selectUserCountryCode, selectUserData } from 'src/store/user/selectors';
import type { StackNavigation } from '../screenProps';
import { DetailPageButtons } from './buttons/DetailPageButtons';
import { ItemAbout } from './ItemAbout';
import { PurchaseModal } from './purchase/PurchaseModal';
import { usePurchaseOfItem } from './purchase/usePurchaseOfItem';
import { restrictionOf } from './restriction';
import { DetailRows } from './rows/DetailRows';
import { useDetailTracking } from './useDetailTracking';

interface DetailBodyProps extends DetailsParams {
  /** The item itself, or the series that it belongs to. */
  details: ContentMetadata;
  displayedItem: ContentMetadata;
  onSetDetailsItem: (item: ContentMetadata) => void;
  pageStyle: PageStyling;
  navigation: StackNavigation;
  onScroll: ComponentProps<typeof Animated.ScrollView>['onScroll'];
}

/** The header's cast button stands in the middle of a round ground that is wider than itself. */
const CAST_BUTTON_INSET = 6;
const episodeCard = getModuleStyle('LANDSCAPE_M').stripe;

/** The page once its item has loaded. What was opened decides the kind of page; the texts and buttons follow the user. */
export function DetailBody({
  item: routeItem,
  prevScreen,
  stripeTitle,
  details,
  displayedItem,
  onSetDetailsItem,
  pageStyle,
  navigation,
  onScroll,
}: DetailBodyProps) {
  const [isLoginShown, setIsLoginShown] = useState(false);
  const isSignedIn = !!useSelector(selectUserData);
  const isPlayerVisible = useSelector(selectIfPlayerModalVisible);
  const channel = useSelector(selectChannelById(displayedItem.channel_id));
  const { name: intent } = getDetailPageIntent(routeItem);
  const page = useSelector(useMemo(() => selectPageConfigByIntent(intent), [intent]));
  const ageLimit = ageLimitOf(useSelector(selectActiveProfile), useSelector(selectUserCountryCode));
  const bookmark = useBookmark(
    displayedItem.id,
    displayedItem.duration,
    displayedItem.air_time_start,
    displayedItem.air_time_end,
  );
  const isSeriesPage = isSeries(routeItem) || isEpisode(routeItem);
  const { isBlocked, hint } = restrictionOf({ routeItem, displayedItem, ageLimit, isTablet });
  const { isOwned, expiresAt, offers, isOffersFetching, buy, modal } = usePurchaseOfItem(displayedItem, pageStyle);
  const { trackLater, endPageTiming } = useDetailTracking({
    pageTitle: page?.title,
    displayedItem,
    isSeriesPage,
    prevScreen,
    stripeTitle,
  });

  const channelName = channel?.images?.logo ? '' : channel?.title;
  const metadata = formattingMetaData(displayedItem, channelName, details.seasons?.length);
  const castMetaData = formattingCastData(displayedItem);
  const { showDescription, hideDescription, Overlay } = useDescriptionOverlay({
    currentItem: displayedItem,
    metadata,
    castMetaData,
    pageStyle,
  });
  useEffect(() => {
    if (isPlayerVisible) hideDescription();
  }, [isPlayerVisible, hideDescription]);

  const series = details as SeriesDetails;
  // `Seasons` chooses an episode at once where there is one.
  const awaitsEpisode = isSeries(displayedItem) && !!series.seasons?.some(({ episodes }) => episodes.length > 0);
  const mayPlayInline = isProgramMetadata(routeItem) && isSignedIn && !hint;
  const actions = (
    <View style={isTablet && styles.tabletActions}>
      <DetailPageButtons
        item={displayedItem}
        loggedIn={isSignedIn}
        textStyle={{ color: pageStyle.bodyColor }}
        handleShowLoginDialog={setIsLoginShown}
        prevScreen={prevScreen}
        stripeTitle={stripeTitle}
        bookmark={bookmark}
        isSeriesOrEpisodes={isSeriesPage}
        seasonsData={series}
        blackedOut={isBlocked}
        isAssetPurchased={isOwned}
        offersData={offers}
        isOffersFetching={awaitsEpisode || isOffersFetching}
        onPurchasePress={(offer, isRent) => buy({ item: displayedItem, offer, isRent })}
      />
      {isSignedIn && (
        <DetailActions
          isFavoritable={details.favoritable}
          item={displayedItem}
          pageStyle={pageStyle}
          prevScreen={prevScreen}
          stripeTitle={stripeTitle}
        />
      )}
    </View>
  );

  return (
    <>
      <Animated.ScrollView
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        onScroll={onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={styles.page}
      >
        {mayPlayInline ? (
          <DetailPageEmbeddedPlayer item={displayedItem} />
        ) : (
          <DetailPageImage item={displayedItem} onLoadEnd={endPageTiming} />
        )}
        <ItemAbout
          item={displayedItem}
          hasPlayer={mayPlayInline}
          description={displayedItem.description || details.description}
          metadata={metadata}
          expiresAt={expiresAt}
          pageStyle={pageStyle}
          onDescriptionPress={showDescription}
          restrictionHint={isSignedIn ? hint : undefined}
          actions={actions}
        />
        {isSeriesPage && details.seasons && (
          <Seasons
            item={series}
            currentItem={displayedItem}
            handlePress={onSetDetailsItem}
            moduleStyle={episodeCard}
            pageStyle={pageStyle}
            handleShowLoginDialog={setIsLoginShown}
            testID={APPIUM_KEYS.DETAIL.SEASON_TAB}
          />
        )}
        {page && (
          <DetailRows
            page={page}
            pageStyle={pageStyle}
            navigation={navigation}
            itemId={details.id || routeItem.id}
            itemType={getFavoriteType(routeItem).favoriteType}
            channelId={routeItem.channel_id}
            stripeTitle={stripeTitle}
            trackLater={trackLater}
          />
        )}
      </Animated.ScrollView>
      <LoginRequiredDialog show={isLoginShown} onCancel={setIsLoginShown} item={displayedItem} />
      {Overlay}
      <CastHint buttonInset={CAST_BUTTON_INSET} />
      <PurchaseModal {...modal} backgroundColor={pageStyle.backgroundColor} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { minHeight: screenHeight, paddingBottom: 40 },
  tabletActions: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
});
