import type { ContentMetadata } from 'src/services/content/types';
import { encodeUrlWithTime } from 'src/services/playback/encodeUrlWithTime';
import { YOSPACE_DAI_SYSTEM } from 'src/services/playback/playerConstants';
import type { PlayerFacts } from './playerFacts';

interface StreamChoice {
  url?: string;
  streamId?: string;
  /** Set for live streams: the channel is asked for once, however its programmes change. */
  channelId?: string;
}

type ChoiceFacts = Pick<
  PlayerFacts,
  'isLive' | 'isVodAsset' | 'isCatchup' | 'isTrailer' | 'liveChannel' | 'playbackType'
>;

/** Which of the item's streams plays; nothing where there is none, or not yet. */
export function chooseStream(item: ContentMetadata | undefined, facts: ChoiceFacts): StreamChoice | undefined {
  if (!item) return undefined;
  const { liveChannel, playbackType } = facts;
  const streamOfType = item.playback_urls?.find(({ type }) => type === playbackType);
  if (facts.isTrailer) return streamOfType;
  if (facts.isVodAsset) return item.playback_urls?.[0] ?? {};
  if (facts.isCatchup) {
    return { url: encodeUrlWithTime(item.catchupInstance?.url), streamId: item.catchupInstance?.streamId };
  }
  if (facts.isLive) {
    return (
      liveChannel && {
        url: liveChannel.playback_urls?.[0]?.url,
        streamId: liveChannel.streamId,
        channelId: liveChannel.id,
      }
    );
  }
  return streamOfType?.url && streamOfType.streamId ? streamOfType : undefined;
}

/** Ads are put into the stream for each viewer on some channels. */
export const hasInsertedAds = ({
  isLive,
  isCatchup,
  liveChannel,
}: Pick<PlayerFacts, 'isLive' | 'isCatchup' | 'liveChannel'>) =>
  liveChannel?.daiSystem === YOSPACE_DAI_SYSTEM && (isLive || isCatchup);
