import { useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { ActionBannerIcons } from 'src/components/banner/ActionBannerIcons';
import { useActionBanner } from 'src/components/banner/useActionBanner';
import type { PageStyling } from 'src/config/types';
import { activePurchase, type Purchase } from 'src/services/content/activePurchase';
import { purchaseTavorinAsset } from 'src/services/data-manager/purchases';
import { UUID } from 'src/services/device/randomText';
import { selectPurchaseVerificationURL } from 'src/store/config/routeSelectors';
import type { StoreState } from 'src/store/state';
import { addPurchase, getPurchasedContent } from 'src/store/stripe/actions';
import { loadPurchases } from 'src/store/stripe/loadPurchases';
import { selectContentProvidersById } from 'src/store/stripe/selectors';
import { selectAccessToken, selectUserData } from 'src/store/user/selectors';
import { useTracking } from 'src/tracking/context/useTracking';
import {
  PURCHASE_RENT_FAILURE_RESPONSE,
  SWRVE_BUY_NOW_SELECTED,
  SWRVE_BUY_SUCCESSFUL,
  SWRVE_BUY_UNSUCCESSFUL,
  SWRVE_RENT_NOW_SELECTED,
  SWRVE_RENT_SUCCESSFUL,
  SWRVE_RENT_UNSUCCESSFUL,
} from 'src/tracking/events/eventNames';
import type { TrackingAttributes } from 'src/tracking/events/types';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { createPurchase } from './ownership';
import { type OfferedItem, purchaseAttributes } from './purchaseAttributes';
import { isPurchaseConfirmed, purchaseVerificationUrl } from './purchaseVerification';

interface OpenPurchase extends OfferedItem {
  verificationUrl: string;
  state: string;
}

/** The only status that confirms a purchase. */
const PURCHASED = 204;
const BAD_REQUEST = 400;

/**
 * Whether the purchase may have been made in spite of an error: the response may have been lost, or a gateway may have
 * responded instead of the back end.
 */
const isOutcomeUnknown = (status: number | undefined) => status === undefined || status >= 500;

/**
 * Whether the list contains this purchase. For a film that the user buys, a rental in the list proves nothing, because
 * a rented film can also be bought.
 */
const isListed = ({ item, isRent }: OfferedItem, purchases: readonly Purchase[] = []) =>
  !!activePurchase(isRent ? purchases : purchases.filter(({ est }) => est), item.id);

const events = {
  rent: { selected: SWRVE_RENT_NOW_SELECTED, made: SWRVE_RENT_SUCCESSFUL, failed: SWRVE_RENT_UNSUCCESSFUL },
  buy: { selected: SWRVE_BUY_NOW_SELECTED, made: SWRVE_BUY_SUCCESSFUL, failed: SWRVE_BUY_UNSUCCESSFUL },
};

/**
 * Handles a purchase from the press on an offer to the result: the user agrees on the operator's page, then the client
 * pays.
 */
export function usePurchase({ pageStyle }: { pageStyle: PageStyling }) {
  const store = useStore<StoreState>();
  const dispatch = useDispatch();
  const track = useTracking();
  const { showBanner } = useActionBanner();
  const [open, setOpen] = useState<OpenPurchase>();
  const [isPaying, setIsPaying] = useState(false);
  /**
   * The secret of the purchase that was paid last, or whose page has failed last. A web view reports the same address
   * several times, but the user must pay only once.
   */
  const spentState = useRef<string>(undefined);

  const report = (event: keyof typeof events.rent, offered: OfferedItem, more?: TrackingAttributes) => {
    const provider = selectContentProvidersById(offered.item.contentProviderId)(store.getState());
    track(events[offered.isRent ? 'rent' : 'buy'][event], {
      ...purchaseAttributes(offered, provider?.name, new Date().getHours()),
      ...more,
    });
  };

  const start = (offered: OfferedItem) => {
    report('selected', offered);
    const state = UUID();
    const route = selectPurchaseVerificationURL(store.getState());
    if (!route) {
      end(offered, undefined);
      return;
    }
    const { item, offer } = offered;
    const session = selectUserData(store.getState());
    const page = { route, session, offer, title: item.title ?? '', state, nowMs: Date.now() };
    setOpen({ ...offered, state, verificationUrl: purchaseVerificationUrl(page) });
  };

  const onUrlChange = async (url: string, isLoading: boolean) => {
    if (!open || isLoading || spentState.current === open.state || !isPurchaseConfirmed(url, open.state)) return;
    spentState.current = open.state;
    setOpen(undefined);
    setIsPaying(true);
    const status = await purchaseTavorinAsset({
      dataSource: { Service: 'Vod', request: { method: 'purchase_asset' } },
      accessToken: selectAccessToken(store.getState()),
      assetId: open.item.id ?? '',
      offerId: open.offer.offerId ?? '',
    });
    // If the outcome is unclear, the list of purchases decides. Otherwise the user could see an error although the
    // purchase was made, and would pay a second time.
    const isPaidAllTheSame = isOutcomeUnknown(status) && isListed(open, await loadPurchases());
    setIsPaying(false);
    end(open, isPaidAllTheSame ? PURCHASED : status);
  };

  const onFail = (url = '') => {
    // The address with the confirmation doesn't need to exist. It counts even if the server has no page there.
    if (!open || spentState.current === open.state || isPurchaseConfirmed(url, open.state)) return;
    spentState.current = open.state;
    setOpen(undefined);
    end(open, undefined);
  };

  function end(offered: OfferedItem, status: number | undefined) {
    if (status === PURCHASED) {
      const icon = ActionBannerIcons.CHECKMARK;
      showBanner({ message: UI_TEXT_KEYS.NOTIFICATION_PURCHASED_SUCCESFUL, icon, fillColor: 'transparent', pageStyle });
      report('made', offered);
      dispatch(addPurchase(createPurchase(offered, Date.now())));
      dispatch(getPurchasedContent());
      return;
    }
    const { bad_request, product_cant_be_purchased } = PURCHASE_RENT_FAILURE_RESPONSE;
    showBanner({ message: UI_TEXT_KEYS.NOTIFICATION_PURCHASED_FAILED, pageStyle });
    report('failed', offered, { failure_reason: status === BAD_REQUEST ? bad_request : product_cant_be_purchased });
  }

  return {
    start,
    modal: { url: open?.verificationUrl, isPaying, onUrlChange, onFail, onLeave: () => setOpen(undefined) },
  };
}
