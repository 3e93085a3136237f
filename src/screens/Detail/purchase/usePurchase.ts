import { useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { checkPayment } from 'src/components/payments/checkPayment';
import { PAID_STATUS, type Payment } from 'src/components/payments/payment';
import { closePayment, savePendingPayment } from 'src/components/payments/pendingPayments';
import { usePaymentNotice } from 'src/components/payments/usePaymentNotice';
import type { PageStyling } from 'src/config/types';
import { isPaidFor } from 'src/services/content/activePurchase';
import { purchaseTavorinAsset } from 'src/services/data-manager/purchases';
import { UUID } from 'src/services/device/randomText';
import { getRequestUrl } from 'src/services/http/getRequestUrl';
import { selectPurchaseVerificationURL } from 'src/store/config/routeSelectors';
import { requestFailure } from 'src/store/core/requestStatus';
import type { StoreState } from 'src/store/state';
import { addPurchase, getPurchasedContent } from 'src/store/stripe/actions';
import { loadPurchases } from 'src/store/stripe/loadPurchases';
import { selectContentProvidersById, selectPurchasedContentRequest } from 'src/store/stripe/selectors';
import { selectAccessToken, selectUserData, selectViewer } from 'src/store/user/selectors';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_BUY_NOW_SELECTED, SWRVE_RENT_NOW_SELECTED } from 'src/tracking/events/eventNames';
import { createPurchase } from './ownership';
import { type OfferedItem, purchaseAttributes } from './purchaseAttributes';
import { isPurchaseConfirmed, purchaseVerificationUrl } from './purchaseVerification';

interface OpenPurchase extends OfferedItem {
  verificationUrl: string;
  state: string;
}

const PAYMENT_REQUEST = { Service: 'Vod', request: { method: 'purchase_asset' } };

/**
 * Handles a purchase from the press on an offer to the response: the user agrees on the operator's page, then the
 * client pays. If the response doesn't say whether the payment was made, `usePaymentChecks` finds out.
 */
export function usePurchase({ pageStyle }: { pageStyle: PageStyling }) {
  const store = useStore<StoreState>();
  const dispatch = useDispatch();
  const track = useTracking();
  const notify = usePaymentNotice(pageStyle);
  const [open, setOpen] = useState<OpenPurchase>();
  const [isPaying, setIsPaying] = useState(false);
  /**
   * The secret of the purchase that was paid last, or whose page has failed last. A web view reports the same address
   * several times, but the user must pay only once.
   */
  const spentState = useRef<string>(undefined);

  /** The part of a payment that is known before it is sent. */
  const paymentFor = (offered: OfferedItem) => {
    const provider = selectContentProvidersById(offered.item.contentProviderId)(store.getState());
    return {
      viewer: selectViewer(store.getState()),
      assetId: offered.item.id ?? '',
      isRent: offered.isRent,
      attributes: purchaseAttributes(offered, provider?.name, new Date().getHours()),
    };
  };

  const start = (offered: OfferedItem) => {
    const payment = paymentFor(offered);
    track(offered.isRent ? SWRVE_RENT_NOW_SELECTED : SWRVE_BUY_NOW_SELECTED, payment.attributes);
    const route = selectPurchaseVerificationURL(store.getState());
    if (!route || !getRequestUrl(PAYMENT_REQUEST)) {
      notify('failed', payment);
      return;
    }
    const { item, offer } = offered;
    const state = UUID();
    const session = selectUserData(store.getState());
    const page = { route, session, offer, title: item.title ?? '', state, nowMs: Date.now() };
    setOpen({ ...offered, state, verificationUrl: purchaseVerificationUrl(page) });
  };

  const onUrlChange = async (url: string, isLoading: boolean) => {
    if (!open || isLoading || spentState.current === open.state || !isPurchaseConfirmed(url, open.state)) return;
    spentState.current = open.state;
    setOpen(undefined);
    setIsPaying(true);
    const sent = await sendPayment(open);
    setIsPaying(false);
    if (sent) await reportOutcome(open, sent);
  };

  /** Returns undefined if the payment was not sent, because the user has perhaps paid already or has been signed out. */
  async function sendPayment(offered: OfferedItem) {
    const order = paymentFor(offered);
    // The user may have paid since the page was opened: on another device, or in a payment that took long.
    const purchases = await loadPurchases();
    const state = store.getState();
    if (selectViewer(state) !== order.viewer) return undefined;
    if (isPaidFor(order, purchases, Date.now())) {
      notify('owned', order);
      return undefined;
    }
    // An older list may lack what the user has paid for in the meantime, so the user could pay twice.
    if (requestFailure(selectPurchasedContentRequest(state).status)) {
      notify('failed', order);
      return undefined;
    }

    const accessToken = selectAccessToken(store.getState());
    const payment: Payment = { ...order, sentMs: Date.now() };
    await savePendingPayment({ ...payment, isAwaited: true });
    const status = await purchaseTavorinAsset({
      dataSource: PAYMENT_REQUEST,
      accessToken,
      assetId: order.assetId,
      offerId: offered.offer.offerId ?? '',
    });
    return { payment, status };
  }

  async function reportOutcome(offered: OfferedItem, { payment, status }: { payment: Payment; status?: number }) {
    const outcome = status === PAID_STATUS ? 'paid' : await checkPayment(payment, status);
    // After a sign-out, the payment stays pending until its user signs in again. The next user must not get the item.
    const isSignedOut = selectViewer(store.getState()) !== payment.viewer;
    if (outcome === 'pending' || isSignedOut) void savePendingPayment(payment);
    else closePayment(payment);
    if (isSignedOut) return;
    notify(outcome, payment, status);
    if (status !== PAID_STATUS) return;
    dispatch(addPurchase(createPurchase(offered, Date.now())));
    dispatch(getPurchasedContent());
  }

  const onFail = (url = '') => {
    // The address with the confirmation doesn't need to exist. It counts even if the server has no page there.
    if (!open || spentState.current === open.state || isPurchaseConfirmed(url, open.state)) return;
    spentState.current = open.state;
    setOpen(undefined);
    notify('failed', paymentFor(open));
  };

  return {
    start,
    modal: { url: open?.verificationUrl, isPaying, onUrlChange, onFail, onLeave: () => setOpen(undefined) },
  };
}
