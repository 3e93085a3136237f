import type { EnvConfiguration } from 'src/environments/types';
import type { CastLoadRequest } from 'src/platform/cast/types';
import type { OsName } from 'src/platform/os';
import { isVodData } from 'src/services/content/typeGuards';
import type { ChannelMetadata, ContentMetadata } from 'src/services/content/types';
import type { MonitoringSystem } from 'src/services/data-manager/monitoringSystems';
import { PlayerTypeContentReporting } from 'src/services/playback/playerConstants';

/**
 * What the receiver needs to know about the user and the app. The receiver itself loads the stream and reports the
 * playback, without the phone.
 */
export interface CastSender {
  accessToken: string;
  language: string;
  countryCode: string;
  deviceId: string;
  deviceOs: OsName;
  sessionId: string;
  envConfig: Pick<EnvConfiguration, 'BASE_URL' | 'CONVIVA_API_KEY' | 'NPAW_ENV'>;
  conviva?: MonitoringSystem;
  npaw?: MonitoringSystem;
  newRelicBase?: object;
}

const NONE = '0';
const textOr = (value: unknown, fallback: string) => (value || value === 0 ? String(value) : fallback);

const pictureOf = (url = '') => [{ url, width: 1280, height: 720 }];

/**
 * Returns the data about the user and the app in the receiver's format. Don't correct the names: the receiver reads
 * exactly these.
 */
const senderData = (sender: CastSender) => ({
  apiUrl: sender.envConfig.BASE_URL,
  apiToken: sender.accessToken,
  uiLanguage: sender.language,
  deviceId: sender.deviceId,
  concurrencyEnabled: true,
  convivaEnabled: sender.conviva?.enabled !== false,
  convivaCustomerKey: sender.envConfig.CONVIVA_API_KEY,
  convivaViewerId: String(sender.conviva?.userId),
  npawAccountCode: sender.npaw?.enabled ? sender.envConfig.NPAW_ENV : '',
  npawViewerId: sender.npaw?.userId,
  deviceOs: sender.deviceOs,
  countryCode: sender.countryCode,
  sessionId: sender.sessionId,
  newRelicBase: sender.newRelicBase,
});

/** Returns the stream address that the item already contains. It is only used if the playout service returns none. */
const itemStreamUrl = (item: ContentMetadata) => item.playback_urls?.[0]?.url || item.catchupInstance?.url;

/** Returns the request that makes a receiver play a channel live. `item` is the channel's current programme. */
export function liveLoadRequest(
  item: ContentMetadata,
  channel: ChannelMetadata,
  url: string | undefined,
  sender: CastSender,
): CastLoadRequest {
  return {
    autoplay: true,
    playbackRate: 1,
    requestId: 1,
    type: 'LOAD',
    preloadTime: 5,
    mediaInfo: {
      contentId: textOr(channel.streamId, NONE),
      contentUrl: url || itemStreamUrl(channel) || NONE,
      contentType: 'application/dash+xml',
      streamType: 'LIVE',
      metadata: {
        metadataType: 1,
        title: channel.title,
        assetId: String(channel.id),
        images: pictureOf(channel.images?.logo),
      },
      customData: {
        ...senderData(sender),
        videoType: PlayerTypeContentReporting.LIVE,
        providerId: textOr(channel.contentProviderId, NONE),
        channelId: String(channel.id),
        isBlackedOut: item.blackedOut,
        channel: channel.title,
        program: item.title,
        airingId: item.id,
        startTimestamp: item.air_time_start,
        endTimestamo: item.air_time_end,
      },
    },
  };
}

const titleOf = ({ season_no, episode_no, title }: ContentMetadata) =>
  season_no && episode_no ? `S${season_no} E${episode_no} ${title}` : title;

/**
 * Returns the request that makes a receiver play a film, an episode or a past programme from `startTime`, in seconds.
 */
export function onDemandLoadRequest(
  item: ContentMetadata,
  channel: ChannelMetadata | undefined,
  url: string | undefined,
  startTime: number,
  sender: CastSender,
): CastLoadRequest {
  const isVod = isVodData(item);
  const stream = item.playback_urls?.[0];
  return {
    autoplay: true,
    playbackRate: 1,
    requestId: 1,
    type: 'LOAD',
    preloadTime: 10,
    startTime,
    mediaInfo: {
      contentId: textOr(stream?.streamId ?? item.catchupInstance?.streamId, NONE),
      contentUrl: url || itemStreamUrl(item) || NONE,
      contentType: 'application/dash+xml',
      streamType: 'BUFFERED',
      metadata: {
        metadataType: 1,
        title: titleOf(item),
        assetId: String(item.id),
        images: pictureOf(item.images?.gallery_16_9),
      },
      customData: {
        assetId: String(item.id),
        ...senderData(sender),
        videoType: isVod ? PlayerTypeContentReporting.VOD : PlayerTypeContentReporting.CATCHUP,
        providerId: textOr(stream?.contentProviderId ?? item.catchupInstance?.contentProviderId, NONE),
        itemType: item.type,
        seriesId: item.series_id,
        contentType: isVod ? 'VOD' : 'EPG',
        season_no: item.season_no,
        episode_no: item.episode_no,
        isBlackedOut: item.blackedOut,
        channel: channel?.title,
        program: item.title,
        airingId: item.id,
        startTimestamp: item.air_time_start ?? 0,
        endTimestamp: item.air_time_end ?? 0,
      },
    },
  };
}
