import { hasSource, playOffers } from 'src/components/playback/playOffers';
import { isOnAir } from 'src/services/content/airTimes';
import type { PurchaseOffer } from 'src/services/content/getPurchaseAssetObj';
import type { ChannelMetadata, ContentMetadata } from 'src/services/content/types';

export type DetailButton =
  | { kind: 'logIn' }
  /** The offers are loading. */
  | { kind: 'loading' }
  /** Not a button, but a dialog. It appears after a press on the watch button if the item isn't available now. */
  | { kind: 'unavailable' }
  /** Loads the offers again, because it is unknown what the item costs, or whether the user has already paid for it. */
  | { kind: 'retry' }
  | { kind: 'offer'; offer: PurchaseOffer; isRent: boolean; isPrimary: boolean }
  | { kind: 'partnerApp'; isPrimary: boolean }
  | { kind: 'trailer' }
  /** The button can show how much of a live broadcast is over, and how much of the item the user has watched. */
  | { kind: 'watch'; isLive: boolean; hasWatchedBar: boolean };

interface ViewerOfItem {
  isLoggedIn: boolean;
  isGuest: boolean;
  /** True during a blackout, or if the age rating is above the profile's limit. */
  isBlocked: boolean;
  isOwned: boolean;
  /** Undefined if the offers are unknown. */
  offers?: readonly PurchaseOffer[];
  isOffersFetching: boolean;
  isOutsideOfAvailabilityWindow: boolean;
  /** The page shows a series. Its episodes have progress bars of their own, so the button has none. */
  isSeriesPage: boolean;
}

/** Returns the buttons below an item's title, in order. */
export function buttonsFor(
  item: ContentMetadata,
  viewer: ViewerOfItem,
  channel: ChannelMetadata | undefined,
  nowMs: number,
): DetailButton[] {
  if (!viewer.isLoggedIn) return [{ kind: 'logIn' }];
  if (viewer.isOffersFetching) return [{ kind: 'loading' }];
  const { watch, trailer, partnerApp } = playOffers(item, channel, nowMs);
  const isPlayable = hasSource(item, nowMs) || trailer || partnerApp;
  if (viewer.isBlocked || !isPlayable) return [];
  if (!viewer.isOwned && viewer.offers) return viewer.offers.map(offerButton);
  if (viewer.isOutsideOfAvailabilityWindow && !viewer.isGuest) return [{ kind: 'unavailable' }];
  if (partnerApp) return [{ kind: 'partnerApp', isPrimary: !watch }];

  const buttons: DetailButton[] = [];
  if (!viewer.isOwned) buttons.push({ kind: 'retry' });
  else if (watch) buttons.push({ kind: 'watch', isLive: isOnAir(item, nowMs), hasWatchedBar: !viewer.isSeriesPage });
  if (trailer) buttons.push({ kind: 'trailer' });
  return buttons;
}

function offerButton(offer: PurchaseOffer, _index: number, offers: readonly PurchaseOffer[]): DetailButton {
  const isRent = offer.type !== 'EST';
  return { kind: 'offer', offer, isRent, isPrimary: isRent || offers.length === 1 };
}
