import type { ContentMetadata } from 'src/services/content/types';
import { encodeUrlWithTime } from 'src/services/playback/encodeUrlWithTime';
import { YOSPACE_DAI_SYSTEM } from 'src/services/playback/playerConstants';
import type { DerivedState } from './derivedState';

interface StreamChoice {
  url?: string;
  streamId?: string;
  /** Only set for live streams, which are requested once per channel and not for each programme. */
  channelId?: string;
}

type ChoiceInputs = Pick<
  DerivedState,
  'isLive' | 'isVodAsset' | 'isCatchup' | 'isTrailer' | 'liveChannel' | 'playbackType'
>;

/** Returns the stream to play for an item, or undefined if it has none or its data hasn't arrived yet. */
export function chooseStream(item: ContentMetadata | undefined, derived: ChoiceInputs): StreamChoice | undefined {
  if (!item) return undefined;
  const { liveChannel, playbackType } = derived;
  const streamOfType = item.playback_urls?.find(({ type }) => type === playbackType);
  if (derived.isTrailer) return streamOfType;
  if (derived.isVodAsset) return item.playback_urls?.[0] ?? {};
  if (derived.isCatchup) {
    return { url: encodeUrlWithTime(item.catchupInstance?.url), streamId: item.catchupInstance?.streamId };
  }
  if (derived.isLive) {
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

/** Whether an ad service inserts ads into the stream for each viewer. Only some channels use one. */
export const hasInsertedAds = ({
  isLive,
  isCatchup,
  liveChannel,
}: Pick<DerivedState, 'isLive' | 'isCatchup' | 'liveChannel'>) =>
  liveChannel?.daiSystem === YOSPACE_DAI_SYSTEM && (isLive || isCatchup);
