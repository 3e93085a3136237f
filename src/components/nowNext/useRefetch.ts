import { useEffect, useRef } from 'react';
import type { createNowNextPaging } from './createNowNextPaging';

/**
 * Loads the list again when `requestKey` or the channels change. Pass a key that changes with the user, language, age
 * limit and subscription, because the back end's response depends on them.
 */
export function useRefetch(
  { refetch }: ReturnType<typeof createNowNextPaging>,
  requestKey: unknown,
  channelIds: string[],
) {
  const channels = channelIds.join();
  const last = useRef({ requestKey, channels });
  // biome-ignore lint/correctness/useExhaustiveDependencies: `channels` contains the ids.
  useEffect(() => {
    const before = last.current;
    last.current = { requestKey, channels };
    // When the first channels arrive, the list loads for the first time, and not again.
    const hasOtherChannels = before.channels !== '' && before.channels !== channels;
    if (before.requestKey !== requestKey || hasOtherChannels) refetch(channelIds);
  }, [refetch, requestKey, channels]);
}
