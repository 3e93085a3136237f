import { useMemo, useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import { createEmitter } from 'src/platform/createEmitter';
import { keyValueStorage } from 'src/platform/keyValueStorage';
import { warn } from 'src/platform/logger';
import { TimeUnit } from 'src/services/time/TimeUnit';
import { selectViewer } from 'src/store/user/selectors';
import { type Payment, readPayments } from './payment';

export interface PendingPayment extends Payment {
  /** True while the response can still arrive. After a restart of the client, it can't. */
  isAwaited?: boolean;
}

const STORAGE_KEY = 'pendingPayments';

/** After a day, nobody waits for the outcome any more. */
const MAX_AGE_MS = TimeUnit.DAYS.toMillis(1);

let payments: readonly PendingPayment[] = [];
const changes = createEmitter<void>();

const isSame = (one: Payment, other: Payment) => one.assetId === other.assetId && one.sentMs === other.sentMs;

/**
 * Adds a payment whose outcome is unknown, or replaces its earlier version. Resolves when it is stored on the device, so
 * that the client still knows of it after a restart. A sign-out keeps it for the next time that its user signs in.
 */
export const savePendingPayment = (payment: PendingPayment) =>
  setPayments([...payments.filter((other) => !isSame(other, payment)), payment]);

/**
 * Removes a payment, because its outcome is known. Returns false if it was removed already. Its outcome has then been
 * reported.
 */
export function closePayment(payment: Payment): boolean {
  const others = payments.filter((other) => !isSame(other, payment));
  const isPending = others.length < payments.length;
  if (isPending) void setPayments(others);
  return isPending;
}

/** Adds the payments that were pending when the client was closed. */
export async function restorePendingPayments() {
  try {
    const stored = readPayments(JSON.parse((await keyValueStorage.getItem(STORAGE_KEY)) ?? '[]')) ?? [];
    const isMissing = (payment: Payment) => !payments.some((other) => isSame(other, payment));
    const restored = stored.filter((payment) => isMissing(payment) && Date.now() - payment.sentMs < MAX_AGE_MS);
    // This also deletes the old ones on the device.
    if (stored.length > 0) await setPayments([...restored, ...payments]);
  } catch (error) {
    warn('restorePendingPayments', error);
  }
}

async function setPayments(changed: readonly PendingPayment[]) {
  payments = changed;
  changes.emit();
  try {
    await keyValueStorage.setItem(STORAGE_KEY, JSON.stringify(payments));
  } catch (error) {
    warn('pendingPayments', error);
  }
}

/** Returns the current user's payments whose outcome is unknown. */
export function usePendingPayments(): readonly PendingPayment[] {
  const all = useSyncExternalStore(changes.subscribe, () => payments);
  const viewer = useSelector(selectViewer);
  return useMemo(() => all.filter((payment) => payment.viewer === viewer), [all, viewer]);
}
