import { keyValueStorage } from 'src/platform/keyValueStorage';
import { readPayments } from '../payment';
import { closePayment } from '../pendingPayments';

/** For tests: forgets the pending payments, which would otherwise also be pending in the next test of the same file. */
export async function closePendingPayments() {
  for (const payment of readPayments(JSON.parse((await keyValueStorage.getItem('pendingPayments')) ?? '[]')) ?? [])
    closePayment(payment);
}
