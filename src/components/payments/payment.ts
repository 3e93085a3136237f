import { isPaidFor, type Purchase } from 'src/services/content/activePurchase';
import { flag, listOf, type Read, record, text, time, withDefault } from 'src/services/records/readers';
import { TimeUnit } from 'src/services/time/TimeUnit';
import type { PurchaseAttributes } from 'src/tracking/events/eventAttributes';

/** A payment that the client has sent, and whose outcome it doesn't know yet. */
const readPayment = record(
  {
    /** The user who pays. Another user may sign in on this device before the outcome is known. */
    viewer: text,
    assetId: text,
    isRent: withDefault(flag, false),
    sentMs: time,
    /** The attributes of the purchase for analytics. */
    attributes: (value): PurchaseAttributes => (typeof value === 'object' ? { ...value } : {}),
  },
  'viewer',
  'assetId',
  'sentMs',
);
export const readPayments = listOf(readPayment);
export type Payment = Read<typeof readPayment>;

export type PaymentOutcome =
  | 'paid'
  /** The back end has refused the payment, because the user owns the item already. */
  | 'owned'
  | 'failed'
  /** The back end may still be working on the payment. */
  | 'pending';

interface KnownFacts {
  /** The status of the response. Undefined if none has arrived. */
  status?: number;
  purchases: readonly Purchase[] | undefined;
  /** False if the list of purchases could not be loaded now. An older list may lack the purchase. */
  isListCurrent: boolean;
  nowMs: number;
}

/** The only status that confirms a payment. */
export const PAID_STATUS = 204;

/**
 * The back end itself sends these errors, so it has stopped working on the payment. All other errors from 500 on, also
 * 503, can come from a gateway that has received no response from the back end, which may still be working.
 */
const BACK_END_ERRORS = [500, 501];

/** How long the back end may take. After that, a payment that is not in the list of purchases has failed. */
const MAX_DURATION_MS = TimeUnit.MINUTES.toMillis(5);

/**
 * Returns what has become of a payment. Without a response, or after an error from 500 on, only the list of purchases
 * can tell. If the client reported a failure before it knows, the user could pay twice.
 */
export function outcomeOf(payment: Payment, { status, purchases, isListCurrent, nowMs }: KnownFacts): PaymentOutcome {
  if (status === PAID_STATUS) return 'paid';
  const isRefused = status !== undefined && status < 500;
  if (isPaidFor(payment, purchases, payment.sentMs)) return isRefused ? 'owned' : 'paid';
  // The absolute value ends the wait even if the phone's clock has been set back since.
  const isOverdue = Math.abs(nowMs - payment.sentMs) > MAX_DURATION_MS;
  const isOver = isOverdue || BACK_END_ERRORS.includes(status ?? 0);
  return isRefused || (isOver && isListCurrent) ? 'failed' : 'pending';
}
