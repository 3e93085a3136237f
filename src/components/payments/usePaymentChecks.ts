import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { onForeground } from 'src/platform/appState/onForeground';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { TimeUnit } from 'src/services/time/TimeUnit';
import { selectDefaultPageStyle } from 'src/store/config/selectors';
import { checkPayment } from './checkPayment';
import { closePayment, restorePendingPayments, usePendingPayments } from './pendingPayments';
import { usePaymentNotice } from './usePaymentNotice';

const CHECK_AGAIN_AFTER_MS = TimeUnit.SECONDS.toMillis(15);

/**
 * Finds out what has become of pending payments, also of those that were sent before the client was closed, and tells the
 * user. It runs as long as the client, because the user may open other pages in the meantime.
 */
export function usePaymentChecks() {
  const notify = usePaymentNotice(useSelector(selectDefaultPageStyle));
  const payments = usePendingPayments().filter(({ isAwaited }) => !isAwaited);
  const hasPayments = payments.length > 0;

  const checkAll = useStableCallback(() =>
    Promise.all(
      payments.map(async (payment) => {
        const outcome = await checkPayment(payment);
        if (outcome !== 'pending' && closePayment(payment)) notify(outcome, payment);
      }),
    ),
  );

  useEffect(() => void restorePendingPayments(), []);

  useEffect(() => {
    if (!hasPayments) return;
    let isOver = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    // The next check waits for the end of this one, because a newer request for the purchases cancels the older one.
    // With a slow connection, no request would ever succeed.
    const check = async () => {
      await checkAll();
      clearTimeout(timer);
      if (!isOver) timer = setTimeout(check, CHECK_AGAIN_AFTER_MS);
    };
    void check();
    // Phones stop timers while they are locked.
    const unsubscribe = onForeground(() => void check());
    return () => {
      isOver = true;
      clearTimeout(timer);
      unsubscribe();
    };
  }, [hasPayments]);
}
