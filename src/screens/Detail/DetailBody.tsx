import { type ComponentProps, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { CastHint } from 'src/components/cast/hint/CastHint';
import { belowHeader } from 'src/components/header/belowHeader';
import { DetailPageImage } from 'src/components/hero/DetailPageImage';
import { LoginRequiredDialog } from 'src/components/login/LoginRequiredDialog';
import { Seasons } from 'src/components/seasons/Seasons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { getModuleStyle } from 'src/config/cardGeometry';
import type { PageStyling } from 'src/config/types';
import { isTablet, screenHeight } from 'src/platform/screen/scaling';
import { FavoriteTypes, getFavoriteType } from 'src/services/content/favorites';
import { isEpisode, isProgramMetadata, isSeries } from 'src/services/content/typeGuards';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import { getDetailPageIntent } from 'src/services/navigation/pageIntents';
import type { DetailsParams } from 'src/services/navigation/routeParams';
import { selectPageConfigByIntent } from 'src/store/config/selectors';
import { selectAgeLimit } from 'src/store/profiles/selectors';
import { selectIfGeoblocked, selectUserData } from 'src/store/user/selectors';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import type { StackNavigation } from '../screenProps';
import { isStillEmpty } from './displayedItem';
import { ItemAbout } from './ItemAbout';
import { ItemActions } from './ItemActions';
import { DetailPageEmbeddedPlayer } from './player/DetailPageEmbeddedPlayer';
import { PurchaseModal } from './purchase/PurchaseModal';
import { usePurchaseOfItem } from './purchase/usePurchaseOfItem';
import { restrictionOf } from './restriction';
import { DetailRows } from './rows/DetailRows';
import { useDetailTracking } from './useDetailTracking';
import { useItemTexts } from './useItemTexts';

interface DetailBodyProps extends DetailsParams {
  /** The details of the page's item. For an episode, these are the details of its series. */
  details: ContentMetadata;
  displayedItem: ContentMetadata;
  onSetDetailsItem: (item: ContentMetadata) => void;
  pageStyle: PageStyling;
  navigation: StackNavigation;
  onScroll: ComponentProps<typeof Animated.ScrollView>['onScroll'];
}

/**
 * The cast button in the header has a round background, which is wider than the button by this distance on each side.
 * `CastHint` needs this value to point at the button.
 */
const CAST_BUTTON_INSET = 6;
const episodeCard = getModuleStyle('LANDSCAPE_M').stripe;

/**
 * The content of the page, once its item has loaded. `routeItem`, with which the page was opened, decides the kind of
 * page. The texts and buttons belong to `displayedItem`, which changes when the user chooses another episode.
 */
export function DetailBody({
  item: routeItem,
  prevScreen,
  stripeTitle,
  isFromPlayer,
  details,
  displayedItem,
  onSetDetailsItem,
  pageStyle,
  navigation,
  onScroll,
}: DetailBodyProps) {
  const [isLoginShown, setIsLoginShown] = useState(false);
  const isSignedIn = !!useSelector(selectUserData);
  const { name: intent } = getDetailPageIntent(routeItem);
  const page = useSelector(useMemo(() => selectPageConfigByIntent(intent), [intent]));
  const ageLimit = useSelector(selectAgeLimit);
  const isSeriesPage = isSeries(routeItem) || isEpisode(routeItem);

  const emptyHint = isStillEmpty(displayedItem) ? SHARED_TEXT_KEYS.EMPTY_CONTENT_PAGES_GLOBAL : undefined;
  const purchase = usePurchaseOfItem({ item: displayedItem, pageStyle });
  const isForSale = !purchase.isOwned;
  const paymentHint = purchase.isPaymentPending ? UI_TEXT_KEYS.NOTIFICATION_PURCHASE_PENDING : undefined;
  const { isBlocked, hint } = restrictionOf({ routeItem, displayedItem, ageLimit, isTablet, isForSale });
  const isGeoblocked = useSelector(selectIfGeoblocked);
  // On a channel without catch-up, a programme has no stream of its own. The button then plays the channel.
  const hasStream = !!displayedItem.playback_urls?.[0]?.url;
  const mayPlayInline = isProgramMetadata(routeItem) && hasStream && isSignedIn && !isGeoblocked && !hint;
  const { metadata, description, showDescription, descriptionOverlay } = useItemTexts(
    displayedItem,
    details,
    pageStyle,
  );
  const { trackLater, endPageTiming } = useDetailTracking({
    pageTitle: page?.title,
    displayedItem,
    isSeriesPage,
    prevScreen,
    stripeTitle,
  });

  return (
    <>
      <Animated.ScrollView
        {...belowHeader}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        onScroll={onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={styles.page}
      >
        {mayPlayInline ? (
          <DetailPageEmbeddedPlayer item={displayedItem} isFromPlayer={isFromPlayer} />
        ) : (
          <DetailPageImage item={displayedItem} onLoadEnd={endPageTiming} />
        )}
        <ItemAbout
          item={displayedItem}
          hasPlayer={mayPlayInline}
          description={description}
          metadata={metadata}
          expiresAt={purchase.expiresAt}
          pageStyle={pageStyle}
          onDescriptionPress={showDescription}
          restrictionHint={isSignedIn ? (hint ?? paymentHint ?? emptyHint) : undefined}
          actions={
            <ItemActions
              item={displayedItem}
              details={details}
              isSignedIn={isSignedIn}
              isSeriesPage={isSeriesPage}
              isBlocked={isBlocked}
              purchase={purchase}
              onLoginDialog={setIsLoginShown}
              pageStyle={pageStyle}
              prevScreen={prevScreen}
              stripeTitle={stripeTitle}
            />
          }
        />
        {isSeriesPage && details.seasons && (
          <Seasons
            item={details as SeriesDetails}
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
            // Related titles are requested by the id of the broadcast, even if it belongs to a series.
            itemType={isProgramMetadata(routeItem) ? FavoriteTypes.AIRING : getFavoriteType(routeItem).favoriteType}
            channelId={routeItem.channel_id}
            stripeTitle={stripeTitle}
            trackLater={trackLater}
          />
        )}
      </Animated.ScrollView>
      <LoginRequiredDialog show={isLoginShown} onCancel={setIsLoginShown} item={displayedItem} />
      {descriptionOverlay}
      <CastHint buttonInset={CAST_BUTTON_INSET} />
      <PurchaseModal {...purchase.modal} backgroundColor={pageStyle.backgroundColor} />
    </>
  );
}

const styles = StyleSheet.create({ page: { minHeight: screenHeight, paddingBottom: 40 } });
