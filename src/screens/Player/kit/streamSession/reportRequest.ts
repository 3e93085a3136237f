import type { DataSource } from 'src/config/types';
import type { StreamContent } from './streamContent';

interface Reporter {
  deviceId: string;
  deviceModel: string;
  profileId?: string;
}

/** Returns the request that reports a stream session, or its end. */
export function reportRequest(content: StreamContent, { deviceId, deviceModel, profileId }: Reporter, isStop: boolean) {
  const isLive = content.type === 'LIVE';
  const fields: [string, string | number | undefined][] = [
    ['sessionId', content.sessionId],
    ['contentProviderId', content.contentProviderId],
    ['deviceId', deviceId],
    ['deviceModel', deviceModel],
    ['assetId', content.assetId],
    ['channelId', content.channelId],
    ['airingId', content.airingId],
    ['timeShiftInMin', isLive ? (content.timeshiftInMin ?? 0) : undefined],
    ['type', content.type],
    ['profileId', profileId],
  ];
  return {
    Service: 'Streaming',
    request: { method: isStop ? 'content_reporting_stop' : 'content_reporting' },
    params: {
      filter: fields.flatMap(([name, value]) => (value === undefined || value === '' ? [] : `${name}[${value}]`)),
    },
  } satisfies DataSource;
}
