import { playBlocks } from 'src/components/playback/playBlocks';
import { PlaybackTypes } from 'src/services/content/enumerations';
import { isEpisode, isSeries, isTvChannel, isVodData } from 'src/services/content/typeGuards';
import type { ChannelMetadata, ContentMetadata } from 'src/services/content/types';
import { hasPlayerError } from 'src/services/errors/playerErrors';
import { checkIsLive } from 'src/services/playback/checkIsLive';
import { selectBookmarks } from 'src/store/bookmarks/selectors';
import { selectPlayerSetting } from 'src/store/config/selectors';
import { selectAgeLimit } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { selectChannelById, selectContentProvidersById } from 'src/store/stripe/selectors';
import type { PlayerState } from './playerState';

export type ScheduledProgram = ContentMetadata & Required<Pick<ContentMetadata, 'air_time_start' | 'air_time_end'>>;

export const isScheduled = (program?: ContentMetadata): program is ScheduledProgram =>
  !!program?.air_time_start && !!program.air_time_end;

export type DerivedState = ReturnType<typeof deriveState>;

/** Returns what can be derived from the player's state and the store. It is calculated again after every change. */
export function deriveState(player: PlayerState, store: StoreState, nowMs: number) {
  const { currentItem, liveProgram } = player;
  const { nowNextItem, playbackType, swrveData, seasonsData } = player.request;
  const liveChannel: ChannelMetadata | undefined = selectChannelById(currentItem?.channel_id || currentItem?.id)(store);

  // On a channel, a programme that has ended still counts as live until the next one replaces it.
  const followsChannel = !!player.lastLiveChannelId && !!liveProgram && liveProgram.id === currentItem?.id;
  const isLive = !!currentItem && (followsChannel || checkIsLive(currentItem, nowNextItem, nowMs));
  const isVodAsset = isVodData(currentItem);
  const shown = [currentItem, liveProgram, liveChannel];
  const ageLimit = selectAgeLimit(store);
  const { isBlackedOut, isParentalBlocked } = playBlocks(shown, ageLimit);
  const isBlocked = isBlackedOut || isParentalBlocked;

  const bookmark = selectBookmarks(store)?.[currentItem?.id ?? ''];
  const isTrailer = playbackType === PlaybackTypes.trailer;
  const hasBookmark = !!bookmark?.currentPosition && !isTrailer;
  const providerId =
    (isLive && liveChannel?.contentProviderId) ||
    currentItem?.contentProviderId ||
    currentItem?.catchupInstance?.contentProviderId;
  const behindSeconds = player.playerCurrentTime ? (player.maxSliderValue ?? 0) - player.playerCurrentTime : 0;

  return {
    nowNextItem,
    playbackType,
    swrveData,
    seasonsData,
    settings: selectPlayerSetting(store),
    isLive,
    isVodAsset,
    isTrailer,
    /** A programme can have a recording while it is still on air. In that case it plays live, not as catch-up. */
    isCatchup: player.isCatchup && !isLive,
    liveChannel,
    channelId: isTvChannel(currentItem) ? currentItem.id : currentItem?.channel_id,
    contentProvider: selectContentProvidersById(providerId)(store),
    isBlackedOut,
    isParentalBlocked,
    /** True if the viewer may not watch the item, for either of the two reasons above. */
    isBlocked,
    isPlayerUnavailable: hasPlayerError(player.errorMessage) || player.isUnplayable || isBlocked,
    /** Where the item begins. As soon as it has played, only the player's own position counts, even if that is 0. */
    bookmarkPosition: hasBookmark && !player.readyToPlay ? (bookmark.currentPosition ?? 0) : 0,
    isBookmarkFinished: hasBookmark && !!bookmark.finished,
    timeshiftInMin: Math.max(0, Math.floor(behindSeconds / 60)),
    hasSeasons: !isLive && (isSeries(currentItem) || isEpisode(currentItem)) && !!seasonsData?.seasons?.length,
    /**
     * True while a receiver plays instead of the video. The connection alone isn't enough: without a `castClient`, the
     * player can't send commands to the receiver.
     */
    isCasting: !!player.castClient && player.isCastConnected,
  };
}
