import { blockErrorOf } from 'src/components/playback/playBlocks';
import { BLACKOUT_ERROR } from 'src/services/errors/playerErrors';
import { selectChannels } from 'src/store/stripe/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import type { Player, PlayerOperations } from './player';

/** Below this, a stream that stops to buffer is called slow. Bits a second. */
const SLOW_BITRATE = 600_000;

const { PROFILE_BLOCK_PROGRAM_MESSAGE, SLOW_INTERNET_ERROR } = UI_TEXT_KEYS;

/** Whether the item may and can play. */
export function blockingOperations(player: Player): Pick<PlayerOperations, 'checkBlocks' | 'checkPlayableUrl'> {
  return {
    /** The later reason hides the earlier one, and each ends with its cause: the next programme may be free to watch. */
    checkBlocks() {
      const blockError = blockErrorOf(player.facts);
      const { errorMessage, reportedBitrate, isBuffering } = player.state;
      const isSlow = reportedBitrate !== undefined && reportedBitrate < SLOW_BITRATE && isBuffering;
      if (isSlow) {
        player.set({ errorMessage: SLOW_INTERNET_ERROR });
      } else if (blockError) {
        player.set({ errorMessage: blockError });
      } else if (errorMessage === PROFILE_BLOCK_PROGRAM_MESSAGE || errorMessage === BLACKOUT_ERROR) {
        player.set({ errorMessage: undefined });
      } else if (errorMessage === SLOW_INTERNET_ERROR && !isBuffering) {
        player.set({ errorMessage: undefined });
      }
    },

    /** Where it can't play at all, a dialog says so. An address that is still to be looked up counts. */
    checkPlayableUrl() {
      const { currentItem } = player.state;
      const { isLive, liveChannel } = player.facts;
      const hasAddress = (item = currentItem) => !!item?.playback_urls?.[0]?.url;
      const isPlayable = isLive
        ? liveChannel
          ? hasAddress(liveChannel) || !!liveChannel.psum
          : selectChannels(player.ports.store.getState()).items.length === 0
        : !currentItem || (!!currentItem.id && (hasAddress() || !!currentItem.catchupInstance?.url));
      player.set({ isUnplayable: !isPlayable });
      return isPlayable;
    },
  };
}
