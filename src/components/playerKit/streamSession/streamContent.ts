import type { ContentMetadata } from 'src/services/content/types';
import { PlayerTypeContentReporting } from 'src/services/playback/playerConstants';

/** What the player tells of its playback, whenever any of it changes. */
export interface ReportedPlayback {
  /** For live television, the programme on air. */
  videoItem?: ContentMetadata;
  liveChannel?: ContentMetadata;
  readyToPlay: boolean;
  isCastConnected: boolean;
  /** Empty before the first load. */
  sessionId: string;
  isLive: boolean;
  isCatchup: boolean;
  isStartOver: boolean;
  isVodAsset: boolean;
  timeshiftInMin: number;
  pausedByUser: boolean;
  seekedByUser: boolean;
}

/** What one report is about. */
export interface StreamContent {
  /** Of the playing item, whichever of the ids below is reported. */
  itemId?: string;
  sessionId: string;
  contentProviderId: string;
  type: PlayerTypeContentReporting;
  assetId?: string;
  channelId?: string;
  airingId?: string;
  timeshiftInMin?: number;
}

/** Sent where nobody is named: the back end wants the field. */
const NO_PROVIDER = '0';

/** Nothing as long as nothing plays. */
export function streamContentOf(playback: ReportedPlayback): StreamContent | undefined {
  const { videoItem, liveChannel, sessionId } = playback;
  if (!videoItem || !playback.readyToPlay) return undefined;
  const provider =
    videoItem.catchupInstance?.contentProviderId ?? videoItem.contentProviderId ?? liveChannel?.contentProviderId;
  const content = { itemId: videoItem.id, sessionId, contentProviderId: String(provider ?? NO_PROVIDER) };
  if (playback.isLive) {
    return playback.isStartOver
      ? { ...content, type: PlayerTypeContentReporting.STARTOVER, airingId: videoItem.id }
      : {
          ...content,
          type: PlayerTypeContentReporting.LIVE,
          channelId: liveChannel?.id,
          timeshiftInMin: playback.timeshiftInMin,
        };
  }
  return playback.isCatchup
    ? { ...content, type: PlayerTypeContentReporting.CATCHUP, airingId: videoItem.id }
    : { ...content, type: PlayerTypeContentReporting.VOD, assetId: videoItem.id };
}

export const isSameContent = (one?: StreamContent, other?: StreamContent) =>
  JSON.stringify(one) === JSON.stringify(other);
