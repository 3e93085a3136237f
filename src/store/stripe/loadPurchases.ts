import type { ActiveTvod } from 'src/services/data-manager/purchases';
import { store } from '../core/store';
import { getPurchasedContent } from './actions';
import { selectPurchasedContent } from './selectors';

/**
 * Loads the purchases into the store and returns them. Never rejects: after a failure it returns the purchases that
 * were known before, or undefined.
 */
export async function loadPurchases(): Promise<ActiveTvod[] | undefined> {
  await new Promise<void>((onDone) => store.dispatch(getPurchasedContent({ onDone })));
  return selectPurchasedContent(store.getState());
}
