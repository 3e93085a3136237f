import type { ContentMetadata } from 'src/services/content/types';
import { PlayerTypeContentReporting } from 'src/services/playback/playerConstants';

/** The state of the player's playback. The player sends it whenever one of the values changes. */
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

/** The content of one report. */
export interface StreamContent {
  /** The id of the item that plays. It isn't part of the report, which contains one of the three ids below instead. */
  itemId?: string;
  sessionId: string;
  contentProviderId: string;
  type: PlayerTypeContentReporting;
  assetId?: string;
  channelId?: string;
  airingId?: string;
  timeshiftInMin?: number;
}

/** Sent if the content has no provider, because the back end requires this field. */
const NO_PROVIDER = '0';

/** Returns what to report about the playback, or undefined while nothing plays. */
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
