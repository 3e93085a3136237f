import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useBookmark } from 'src/components/bookmarks/useBookmark';
import type { PageStyling } from 'src/config/types';
import { isTablet } from 'src/platform/screen/scaling';
import type { PurchaseOffer } from 'src/services/content/getPurchaseAssetObj';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import { selectIfGeoblocked } from 'src/store/user/selectors';
import { DetailPageButtons } from './buttons/DetailPageButtons';
import { DetailActions } from './DetailActions';
import type { usePurchaseOfItem } from './purchase/usePurchaseOfItem';

interface ItemActionsProps {
  item: ContentMetadata;
  /** The details of the page's item. For an episode, these are the details of its series. */
  details: ContentMetadata;
  isSignedIn: boolean;
  isSeriesPage: boolean;
  /** True if the user isn't allowed to watch the item, because of a blackout or the age limit. */
  isBlocked: boolean;
  purchase: ReturnType<typeof usePurchaseOfItem>;
  onLoginDialog: (isShown: boolean) => void;
  pageStyle: PageStyling;
  prevScreen?: string;
  stripeTitle?: string;
}

/** The buttons of the page. Signed-in users also get a heart, which adds the item to their favourites. */
export function ItemActions({
  item,
  details,
  isSignedIn,
  isSeriesPage,
  isBlocked,
  purchase,
  onLoginDialog,
  pageStyle,
  prevScreen,
  stripeTitle,
}: ItemActionsProps) {
  const bookmark = useBookmark(item.id, item.duration, item.air_time_start, item.air_time_end);
  const isGeoblocked = useSelector(selectIfGeoblocked);
  const pay = (offer: PurchaseOffer, isRent: boolean) => {
    // Users abroad can't watch the item, so they must not pay for it. The dialog tells them why.
    if (isGeoblocked) onLoginDialog(true);
    else purchase.buy({ item, offer, isRent });
  };
  // On tablets the heart is beside the offers, so it appears only after they have loaded. Otherwise the offers would
  // push it aside.
  const hasPlaceForHeart = !isTablet || !purchase.isOffersFetching;
  return (
    <View style={isTablet && styles.inRow}>
      <DetailPageButtons
        item={item}
        loggedIn={isSignedIn}
        textStyle={{ color: pageStyle.bodyColor }}
        handleShowLoginDialog={onLoginDialog}
        prevScreen={prevScreen}
        stripeTitle={stripeTitle}
        bookmark={bookmark}
        isSeriesOrEpisodes={isSeriesPage}
        seasonsData={details as SeriesDetails}
        blackedOut={isBlocked}
        isAssetPurchased={purchase.isOwned}
        offersData={purchase.offers}
        isOffersFetching={purchase.isOffersFetching}
        onRetry={purchase.refetch}
        onPurchasePress={pay}
      />
      {isSignedIn && hasPlaceForHeart && (
        <DetailActions
          isFavoritable={details.favoritable}
          item={item}
          pageStyle={pageStyle}
          prevScreen={prevScreen}
          stripeTitle={stripeTitle}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ inRow: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 } });
