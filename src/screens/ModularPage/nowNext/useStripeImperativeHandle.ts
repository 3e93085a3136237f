import { type Ref, useImperativeHandle } from 'react';
import type { useStripeDataManager } from 'src/components/data/useStripeDataManager';
import type { DataSource } from 'src/config/types';
import type { StripeData } from 'src/services/content/types';

/**
 * The index of the last row that `refresh` loads itself. Rows with a higher index are only emptied by `refresh`, and
 * `useNowNextLazyLoading` then loads them.
 */
export const INITIAL_STRIPES_COUNT = 6;

export interface NowNextStripeHandle {
  /** Loads a now/next row again from its first channels. */
  refreshNowNext(): void;
  refresh(noLoading?: boolean): Promise<StripeData | null | undefined>;
}

type DataManager = ReturnType<typeof useStripeDataManager>;

interface HandleOptions extends Pick<DataManager, 'getStripeData' | 'resetStripeData'> {
  forwardedRef?: Ref<NowNextStripeHandle>;
  datasource: DataSource;
  itemId?: string;
  searchTerm?: string;
  lastViewableItem?: number;
  stripeIndex?: number;
  template?: string;
  ignoreLiveProgram?: boolean;
  onDataRetrieved?: (itemId: string, count: number) => void;
  onSetLoadingAttempt?: (attempt: number) => void;
  onRefresh: () => void;
}

/** Gives a page the functions that refresh this row, for example when the user pulls the page down. */
export function useStripeImperativeHandle(options: HandleOptions) {
  const { forwardedRef, onRefresh, getStripeData, resetStripeData, onSetLoadingAttempt } = options;
  const { searchTerm, stripeIndex, lastViewableItem } = options;

  /** Nothing in the client calls this function, because pages call `refreshNowNext` for rows that have it. */
  async function refresh(noLoading = false) {
    const { datasource, ignoreLiveProgram = false, template, itemId, onDataRetrieved } = options;
    const load = () =>
      getStripeData({
        datasource,
        noLoading,
        ignoreLiveProgram,
        ...(searchTerm && { searchTerm }),
        ...(template && { template }),
      });
    if (lastViewableItem === undefined || stripeIndex === undefined) return load();
    if (stripeIndex > INITIAL_STRIPES_COUNT) {
      onSetLoadingAttempt?.(0);
      resetStripeData();
      return undefined;
    }
    const result = await load();
    if (itemId) onDataRetrieved?.(itemId, result?.items.length ?? 0);
    return result;
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: the rest belongs to the module, which stays the same.
  useImperativeHandle(forwardedRef, () => ({ refreshNowNext: onRefresh, refresh }), [
    searchTerm,
    getStripeData,
    resetStripeData,
    stripeIndex,
    lastViewableItem,
    onSetLoadingAttempt,
    onRefresh,
  ]);
}
