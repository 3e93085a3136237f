import { requestSuccess } from 'src/store/core/requestStatus';
import { store } from 'src/store/core/store';
import { loadPurchases } from 'src/store/stripe/loadPurchases';
import { selectPurchasedContentRequest } from 'src/store/stripe/selectors';
import { selectViewer } from 'src/store/user/selectors';
import { outcomeOf, type Payment, type PaymentOutcome } from './payment';

/**
 * Loads the purchases and returns what has become of a payment. `status` is the status of its response, if there was
 * one.
 */
export async function checkPayment(payment: Payment, status?: number): Promise<PaymentOutcome> {
  const purchases = await loadPurchases();
  const state = store.getState();
  // These are the purchases of another user, who has signed in since.
  if (selectViewer(state) !== payment.viewer) return 'pending';
  const isListCurrent = requestSuccess(selectPurchasedContentRequest(state).status);
  return outcomeOf(payment, { status, purchases, isListCurrent, nowMs: Date.now() });
}
