import { playBlocks } from 'src/components/playback/playBlocks';
import { PlaybackTypes } from 'src/services/content/enumerations';
import { isEpisode, isSeries, isTvChannel, isVodData } from 'src/services/content/typeGuards';
import type { ChannelMetadata, ContentMetadata } from 'src/services/content/types';
import { hasPlayerError } from 'src/services/errors/playerErrors';
import { checkIsLive } from 'src/services/playback/checkIsLive';
import { ageLimitOf } from 'src/services/profiles/ageLimit';
import { selectBookmarks } from 'src/store/bookmarks/selectors';
import { selectPlayerSetting } from 'src/store/config/selectors';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { selectChannelById, selectContentProvidersById } from 'src/store/stripe/selectors';
import { selectUserCountryCode } from 'src/store/user/selectors';
import type { PlayerState } from './playerState';

export type ScheduledProgram = ContentMetadata & Required<Pick<ContentMetadata, 'air_time_start' | 'air_time_end'>>;

export const isScheduled = (program?: ContentMetadata): program is ScheduledProgram =>
  !!program?.air_time_start && !!program.air_time_end;

export type PlayerFacts = ReturnType<typeof playerFacts>;

/** What follows from the player's state and the store, worked out anew for every change. */
export function playerFacts(player: PlayerState, store: StoreState, nowMs: number) {
  const { currentItem, liveProgram } = player;
  const { nowNextItem, playbackType, swrveData, seasonsData } = player.request;
  const liveChannel: ChannelMetadata | undefined = selectChannelById(currentItem?.channel_id || currentItem?.id)(store);

  // A channel's programme stays live after its end, until the next one takes its place.
  const followsChannel = !!player.lastLiveChannelId && !!liveProgram && liveProgram.id === currentItem?.id;
  const isLive = !!currentItem && (followsChannel || checkIsLive(currentItem, nowNextItem, nowMs));
  const isVodAsset = isVodData(currentItem);
  const shown = [currentItem, liveProgram, liveChannel];
  const ageLimit = ageLimitOf(selectActiveProfile(store), selectUserCountryCode(store));
  const { isBlackedOut, isParentalBlocked } = playBlocks(shown, ageLimit);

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
    /** A programme on air may have a recording already; that doesn't make it one. */
    isCatchup: player.isCatchup && !isLive,
    liveChannel,
    channelId: isTvChannel(currentItem) ? currentItem.id : currentItem?.channel_id,
    contentProvider: selectContentProvidersById(providerId)(store),
    isBlackedOut,
    isParentalBlocked,
    isPlayerUnavailable:
      hasPlayerError(player.errorMessage) || player.isUnplayable || isBlackedOut || isParentalBlocked,
    bookmarkPosition: hasBookmark ? (bookmark.currentPosition ?? 0) : 0,
    isBookmarkFinished: hasBookmark && !!bookmark.finished,
    timeshiftInMin: Math.max(0, Math.floor(behindSeconds / 60)),
    hasSeasons: !isLive && (isSeries(currentItem) || isEpisode(currentItem)) && !!seasonsData?.seasons?.length,
    /** A receiver plays in place of the video. As long as there is none to speak to, nothing may be sent there. */
    isCasting: !!player.castClient && player.isCastConnected,
  };
}
