import { useEffect, useRef } from 'react';
import { onForeground } from 'src/platform/appState/onForeground';
import { useRetryLater } from 'src/services/responseCache/useRetryLater';
import { ticker$ } from 'src/services/time/ticker';
import { type createNowNextPaging, firstFailureOf, type NowNextPage } from './createNowNextPaging';

const STALE_CHECK_MS = 60_000;

interface NowNextUpdates {
  pages: Record<number, NowNextPage>;
  channelIds: string[];
  /** Must change with the user, language, age limit and subscription, because the back end's response depends on them. */
  requestKey: unknown;
  checksEveryMinute: boolean;
  /** As for `updateStalePages`. */
  keepsPosition: boolean;
}

/**
 * Keeps the list up to date: loads all of it again when `requestKey` or the channels change, outdated pages when their
 * time is over, and failed pages later.
 */
export function useNowNextUpdates(
  paging: ReturnType<typeof createNowNextPaging>,
  { pages, channelIds, requestKey, checksEveryMinute, keepsPosition }: NowNextUpdates,
) {
  const channels = channelIds.join();
  const last = useRef({ requestKey, channels });
  // biome-ignore lint/correctness/useExhaustiveDependencies: `channels` contains the ids.
  useEffect(() => {
    const before = last.current;
    last.current = { requestKey, channels };
    // When the first channels arrive, the list loads for the first time, and not again.
    const hasOtherChannels = before.channels !== '' && before.channels !== channels;
    if (before.requestKey !== requestKey || hasOtherChannels) paging.refetch(channelIds);
  }, [paging, requestKey, channels]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: when a page has changed, the others are checked at once.
  useEffect(() => {
    if (!checksEveryMinute) return;
    const check = ticker$(STALE_CHECK_MS).subscribe(() => paging.updateStalePages({ keepsPosition }));
    return () => check.unsubscribe();
  }, [checksEveryMinute, paging, pages, keepsPosition]);
  useEffect(() => onForeground(() => paging.updateStalePages({ keepsPosition })), [paging, keepsPosition]);
  useRetryLater(firstFailureOf(pages), () => paging.updateStalePages({ keepsPosition, repeatsFailed: true }));
}
