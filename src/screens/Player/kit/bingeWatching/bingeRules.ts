import { isUnpaid } from 'src/services/content/activePurchase';
import { isEpisode } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import type { ActiveTvod } from 'src/services/data-manager/purchases';
import { ageRatingOf } from 'src/services/profiles/ageLimit';

/** The state of the player's playback. All times are in seconds. */
export interface BingePlayback {
  videoItem?: ContentMetadata;
  isCatchup: boolean;
  isVodAsset: boolean;
  isLive: boolean;
  isStartOver: boolean;
  videoDuration: number;
  playerCurrentTime: number;
  isSeeking: boolean;
  isPaused: boolean;
  /** Whether the player is offering the next episode at the moment. */
  showBingeWatching: boolean;
  /** Whether the user has closed or accepted the offer for this item. */
  isBingeDismissed: boolean;
}

export interface BingeViewer {
  ageLimit: number;
  purchases?: ActiveTvod[];
  nowMs: number;
  /** The configured time between the offer of the next episode and its start, in milliseconds. */
  threshold?: number | null;
}

const DEFAULT_THRESHOLD_MS = 5000;
/**
 * The next episode starts this long before the end of the current one. The closing credits are usually over by then.
 */
export const AUTOPLAY_SECONDS = 2;

/** Live programmes and films have no next episode. */
export const hasBinge = ({ videoItem, isCatchup, isVodAsset, isLive }: BingePlayback) =>
  !isLive && (isCatchup || (isVodAsset && isEpisode(videoItem)));

/**
 * Returns how many seconds before the end of the current episode the next one is offered. The threshold is the time
 * from the offer to the start of the next episode, which starts `AUTOPLAY_SECONDS` before the end. Full minutes of the
 * threshold are ignored, so 65 seconds count as 5.
 */
export const offerSeconds = (threshold: number | null = DEFAULT_THRESHOLD_MS) =>
  Math.floor(((threshold ?? 0) / 1000) % 60) + AUTOPLAY_SECONDS;

export const timeLeftToEndStream = ({
  videoDuration,
  playerCurrentTime,
}: Pick<BingePlayback, 'videoDuration' | 'playerCurrentTime'>) =>
  videoDuration && playerCurrentTime ? Math.floor(videoDuration) - Math.floor(playerCurrentTime) : 0;

/**
 * Whether the user may play the next episode without renting it first. Each episode is rented separately, and a series
 * can begin with free ones. If the next episode has no `vod_type`, it gets that of the current one.
 */
export const isNextAllowed = (item: ContentMetadata | undefined, next: ContentMetadata, viewer: BingeViewer) =>
  !isUnpaid({ ...next, vod_type: next.vod_type ?? item?.vod_type }, viewer.purchases, viewer.nowMs);

export function isOfferDue(playback: BingePlayback, next: ContentMetadata, viewer: BingeViewer): boolean {
  const { videoItem, videoDuration, playerCurrentTime } = playback;
  const seconds = offerSeconds(viewer.threshold);
  const remaining = Math.round(videoDuration) - Math.round(playerCurrentTime);
  const isNearEnd = remaining >= 0 && remaining <= seconds && playerCurrentTime > seconds;
  const isUndisturbed = !playback.showBingeWatching && !playback.isSeeking && !playback.isPaused;
  const isOldEnough = viewer.ageLimit >= ageRatingOf(next);
  return isNearEnd && isUndisturbed && isOldEnough && isNextAllowed(videoItem, next, viewer);
}

export function isAutoplayDue(playback: BingePlayback): boolean {
  const timeLeft = timeLeftToEndStream(playback);
  const isAtEnd = playback.videoDuration > 0 && timeLeft <= AUTOPLAY_SECONDS && playback.playerCurrentTime > timeLeft;
  return isAtEnd && playback.showBingeWatching && !playback.isBingeDismissed;
}
