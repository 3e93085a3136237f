import { blockErrorOf } from 'src/components/playback/playBlocks';
import { BLACKOUT_ERROR } from 'src/services/errors/playerErrors';
import { selectChannels } from 'src/store/stripe/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import type { Player, PlayerOperations } from './player';

const { PROFILE_BLOCK_PROGRAM_MESSAGE, SLOW_INTERNET_ERROR } = UI_TEXT_KEYS;

/** Checks whether the user may watch the item, and whether it has a stream. */
export function blockingOperations(player: Player) {
  /**
   * Reports the end of a stream that the viewer may not watch any more. The screen removes its video, and opens it again
   * as a new session when the viewer may watch again.
   */
  function endBlockedStream() {
    if (!player.state.readyToPlay) return;
    player.endAdBreak();
    player.ports.kit.closeConcurrencySession();
    player.set({ readyToPlay: false });
  }

  return {
    /**
     * Shows a message while the content is blocked, and removes it when the user may watch again, for example because
     * the next programme has begun. Also removes the message for a slow connection as soon as the video has stopped
     * buffering.
     */
    checkBlocks() {
      const blockError = blockErrorOf(player.derived);
      const { errorMessage, isBuffering } = player.state;
      if (blockError) {
        endBlockedStream();
        player.set({ errorMessage: blockError });
      } else if (errorMessage === PROFILE_BLOCK_PROGRAM_MESSAGE || errorMessage === BLACKOUT_ERROR) {
        player.set({ errorMessage: undefined });
      } else if (errorMessage === SLOW_INTERNET_ERROR && !isBuffering) {
        player.set({ errorMessage: undefined });
      }
    },

    /**
     * Returns whether the item has a stream. If not, `isUnplayable` makes the screen show a dialog. A channel whose
     * address still has to be looked up counts as playable.
     */
    checkPlayableUrl() {
      const { currentItem } = player.state;
      const { isLive, liveChannel } = player.derived;
      const hasUrl = (item = currentItem) => !!item?.playback_urls?.[0]?.url;
      const isPlayable = isLive
        ? liveChannel
          ? hasUrl(liveChannel) || !!liveChannel.psum
          : selectChannels(player.ports.store.getState()).items.length === 0
        : !currentItem || (!!currentItem.id && (hasUrl() || !!currentItem.catchupInstance?.url));
      player.set({ isUnplayable: !isPlayable });
      return isPlayable;
    },
  } satisfies Partial<PlayerOperations>;
}
