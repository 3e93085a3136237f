import { checkVideoType } from 'src/tracking/events/videoTypes';
import {
  type ContentData,
  contentTypeOf,
  getVideoItemTitle,
  namedById,
  providerText,
  sameForAllContent,
} from 'src/tracking/monitoring/contentData';
import type { DerivedState } from './derivedState';
import type { PlayerState } from './playerState';

/** Returns the details of the current item that are added to error records. */
export function playerContentData(player: PlayerState, derived: DerivedState): ContentData {
  const { currentItem, liveProgram, isStartOver, timeshift } = player;
  const { isLive, isCatchup, liveChannel, contentProvider } = derived;
  const shown = (isLive && liveProgram) || currentItem;
  return {
    ...sameForAllContent,
    contentProvider: providerText({
      id: currentItem?.contentProviderId || currentItem?.catchupInstance?.contentProviderId || contentProvider?.id,
      name: contentProvider?.name,
    }),
    contentType: contentTypeOf(shown),
    contentContext: checkVideoType({
      isLive,
      isCatchup,
      isStartover: isStartOver,
      vodType: currentItem?.vod_type,
      timeshift,
    }).toUpperCase(),
    assetName: isLive
      ? namedById(liveChannel?.id, liveChannel?.title)
      : namedById(currentItem?.id, getVideoItemTitle(currentItem)),
    drmType: (isLive ? liveChannel?.playback_urls?.[0]?.format : currentItem?.catchupInstance?.drmType) ?? '',
    url: player.url,
  };
}
