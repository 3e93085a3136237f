import { useCallback, useState } from 'react';
import { useStore } from 'react-redux';
import { type BlockReason, getBlockReason } from 'src/components/playback/getBlockReason';
import { usePlayAfterLogin } from 'src/components/playback/usePlayAfterLogin';
import { playableOf } from 'src/services/content/currentProgram';
import type { NowNextData } from 'src/services/content/types';
import { showPlayer } from 'src/store/player/actions';
import { selectAgeLimit } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { selectChannelById } from 'src/store/stripe/selectors';

/** Returns a function that plays the current programme of a channel, if the viewer is allowed to watch it. */
export function useNowNextPress(playedFrom: string | undefined) {
  const store = useStore<StoreState>();
  const { checkLogin, loginDialog } = usePlayAfterLogin();
  const [blockReason, setBlockReason] = useState<BlockReason>();

  const playNow = useCallback(
    (record: NowNextData) => {
      if (!checkLogin(record)) return;
      const state = store.getState();
      const videoItem = playableOf(record, selectChannelById(record.channel_id)(state), Date.now());
      const reason = getBlockReason(videoItem, selectAgeLimit(state));
      if (reason) setBlockReason(reason);
      else store.dispatch(showPlayer({ videoItem, nowNextItem: record, swrveData: { playedFrom } }));
    },
    [store, checkLogin, playedFrom],
  );
  return { playNow, loginDialog, blockReason, clearBlockReason: useCallback(() => setBlockReason(undefined), []) };
}
