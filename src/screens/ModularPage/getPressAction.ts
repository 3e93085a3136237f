import { type BlockReason, getBlockReason, isAgeAllowed } from 'src/components/playback/getBlockReason';
import { hasEnded, playableOf } from 'src/services/content/currentProgram';
import { MetadataTypes } from 'src/services/content/enumerations';
import { isEditorial, isPersonMetadata, isTvChannel } from 'src/services/content/typeGuards';
import type { ChannelMetadata, ContentMetadata, NowNextData, ShownItem } from 'src/services/content/types';

export interface PressingViewer {
  /** False for guests and geo-blocked users. */
  mayWatchLive: boolean;
  ageLimit: number;
}

type PressAction =
  | { type: 'nothing' | 'login' | 'editorial' | 'details' }
  | { type: 'blocked'; blockReason: BlockReason }
  | { type: 'play'; item: ContentMetadata };

const LIVE_TYPES: readonly (string | undefined)[] = [
  MetadataTypes.PROGRAM,
  MetadataTypes.TV_NOW_NEXT,
  MetadataTypes.TV_CHANNEL,
];

/** Returns what a press on a page's tile does. `channel` is the channel whose programmes the tile shows. */
export function getPressAction(
  item: ShownItem,
  viewer: PressingViewer,
  nowMs: number,
  channel?: ChannelMetadata,
): PressAction {
  if (LIVE_TYPES.includes(item.type) && !viewer.mayWatchLive) return { type: 'login' };
  if (isEditorial(item)) return { type: 'editorial' };
  if (isPersonMetadata(item)) return { type: 'nothing' };
  // A channel has no details page, so a press plays it.
  if (isTvChannel(item)) return { type: 'play', item };
  if (item.type !== MetadataTypes.TV_NOW_NEXT) return { type: 'details' };

  const { now } = item as NowNextData;
  const isCurrentAllowed = hasEnded(now, nowMs) || isAgeAllowed(now, viewer.ageLimit);
  if (!isCurrentAllowed) return { type: 'blocked', blockReason: 'ageLimit' };
  const playable = playableOf(item as NowNextData, channel, nowMs);
  const blockReason = getBlockReason(playable, viewer.ageLimit);
  return blockReason ? { type: 'blocked', blockReason } : { type: 'play', item: playable };
}
