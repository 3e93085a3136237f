/*
 * Keeps two numbers in one state: how many rows are revealed and the last row seen, which is the
 * goal. A viewability event raises both, and an effect then adds batches by timer until the goal
 * is reached. Losing focus clears the pending timer.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { ViewToken } from 'react-native';

/** The rows that a screen reveals at first. */
export const INITIAL_STRIPES_COUNT = 6;
export const LOAD_PER_BATCH_COUNT = 3;
const BATCH_MS = 1000;

/**
 * Kept outside the hook because React Native lists don't accept another viewability config after
 * the first render.
 */
const viewabilityConfig = { viewAreaCoveragePercentThreshold: 80 };

/** Reveals a screen's rows as the user comes near them: three at once, then three a second up to the last row seen. */
export function useStripesPagination({ initialStripesToRender = INITIAL_STRIPES_COUNT } = {}) {
  // Kept in state so that a refresh restores this same object. Later changes of the option have no
  // effect.
  const [start] = useState({ goal: initialStripesToRender, loaded: initialStripesToRender });
  const [{ goal, loaded }, setRevealed] = useState(start);
  const isFocused = useRef(false);
  const nextBatch = useRef<ReturnType<typeof setTimeout>>(undefined);

  useFocusEffect(
    useCallback(() => {
      isFocused.current = true;
      return () => {
        isFocused.current = false;
        clearTimeout(nextBatch.current);
      };
    }, []),
  );
  useEffect(() => {
    // The count may pass the goal, because batches are whole: from 9 with goal 10 it ends at 12.
    if (loaded >= goal || !isFocused.current) return;
    nextBatch.current = setTimeout(
      () => setRevealed((revealed) => ({ ...revealed, loaded: revealed.loaded + LOAD_PER_BATCH_COUNT })),
      BATCH_MS,
    );
  }, [loaded, goal]);

  const onViewableItemsChange = useCallback(({ viewableItems }: { viewableItems: ViewToken[] }) => {
    // Without visible rows this is 0, which reveals nothing new.
    const lastSeen = viewableItems.at(-1)?.index ?? 0;
    // Returning the same object lets React skip the update.
    setRevealed((revealed) =>
      revealed.loaded < lastSeen ? { goal: lastSeen, loaded: revealed.loaded + LOAD_PER_BATCH_COUNT } : revealed,
    );
  }, []);

  return {
    lastViewableItem: loaded,
    viewabilityConfig,
    onViewableItemsChange,
    onRefreshPagination: useCallback(() => setRevealed(start), [start]),
  };
}
