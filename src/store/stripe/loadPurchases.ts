import type { ActiveTvod } from 'src/services/data-manager/purchases';
import { store } from '../core/store';
import { getPurchasedContent } from './actions';
import { selectPurchasedContent } from './selectors';

/** Reads the purchases into the store, and gives them. Never fails: the known ones stay, and there may be none. */
export async function loadPurchases(): Promise<ActiveTvod[] | undefined> {
  await new Promise<void>((onDone) => store.dispatch(getPurchasedContent({ onDone })));
  return selectPurchasedContent(store.getState());
}
