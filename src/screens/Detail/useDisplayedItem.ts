import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { findEpisodeById } from 'src/services/content/seasons';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import type { StoreState } from 'src/store/state';
import { chooseDisplayedItem, episodeOfPlayer, type OpensOn } from './displayedItem';
import { useLastWatchedEpisode } from './useLastWatchedEpisode';

const selectPlayedItem = (state: StoreState) => state.player.videoItem;

/**
 * Returns the item that the page shows, and a function to change it. The item also changes when the player moves on to
 * another episode.
 */
export function useDisplayedItem(opensOn: OpensOn, details: ContentMetadata | undefined) {
  const { getLatestWatchedEpisode } = useLastWatchedEpisode();
  const [displayedItem, onSetDetailsItem] = useState<ContentMetadata>();

  const choose = useStableCallback((loaded: ContentMetadata) => {
    // The details load again when the user's rights change, for example after a rental. The page then keeps its
    // episode.
    const shown = findEpisodeById(loaded.seasons, displayedItem?.id);
    onSetDetailsItem(
      shown
        ? { ...shown, title: displayedItem?.title }
        : chooseDisplayedItem(opensOn, loaded, getLatestWatchedEpisode(loaded as SeriesDetails), Date.now()),
    );
  });
  useEffect(() => {
    if (details) choose(details);
  }, [details]);

  const playedItem = useSelector(selectPlayedItem);
  const onPlayedItemChange = useStableCallback((played: ContentMetadata | undefined) => {
    const episode = episodeOfPlayer(played, displayedItem, details?.seasons);
    if (episode) onSetDetailsItem(episode);
  });
  useEffect(() => onPlayedItemChange(playedItem), [playedItem]);

  return { displayedItem, onSetDetailsItem };
}
