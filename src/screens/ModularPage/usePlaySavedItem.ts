import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { playableOf } from 'src/services/content/currentProgram';
import { isNowNextData, isTvChannel } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { removePlayerItemAfterLogin } from 'src/store/player/actions';
import { selectVideoItemFromGuestMode } from 'src/store/player/selectors';
import type { StoreState } from 'src/store/state';
import { selectChannelById } from 'src/store/stripe/selectors';
import { selectIfSignedIn, selectUserCountryCode } from 'src/store/user/selectors';

/**
 * Plays what a guest wanted to watch, as soon as they have logged in. If their account belongs to another country,
 * nothing plays.
 */
export function usePlaySavedItem(play: (videoItem: ContentMetadata, nowNextItem?: ContentMetadata) => void) {
  const store = useStore<StoreState>();
  const savedItem = useSelector(selectVideoItemFromGuestMode);
  const isSignedIn = useSelector(selectIfSignedIn);

  useEffect(() => {
    // Several pages can be mounted, but only one of them must play the item. The first page removes the item from the
    // store, so the others don't find it there any more.
    if (!savedItem || !isSignedIn || selectVideoItemFromGuestMode(store.getState()) !== savedItem) return;
    store.dispatch(removePlayerItemAfterLogin());
    const { countryCode, ...item } = savedItem;
    if (countryCode !== selectUserCountryCode(store.getState())) return;
    const channel = selectChannelById(item.channel_id)(store.getState());
    if (isNowNextData(item)) play(playableOf(item, channel, Date.now()), item);
    else if (isTvChannel(item)) play(item);
  }, [store, savedItem, isSignedIn, play]);
}
