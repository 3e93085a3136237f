import { isAndroid } from 'src/platform/os';
import { isTablet, screenHeight, screenWidth } from 'src/platform/screen/scaling';
import { toBase64 } from 'src/services/http/toBase64';

interface DaiVideoSource {
  uri: string;
  type?: 'mpd' | 'm3u8';
  /** Not sent: the video element opens a session with the ad service by them. */
  headers?: { daiUrl: string; isLive: string; retryCount: string };
}

/** What the ad service calls the kinds of devices; it tells Android's two by the case of "android". */
const device = () => {
  if (isAndroid()) {
    return isTablet ? { type: 'android_tablet', os: 'Android' } : { type: 'android_phone', os: 'android' };
  }
  return { type: isTablet ? 'ipad' : 'iphone', os: 'iOS' };
};

/** The source of a stream that carries ads for its viewer; the plain stream where the channel has no ad service. */
export function getDaiVideoSrc(
  retryCount: number,
  uri: string,
  isLive: boolean,
  daiBaseUrl: string | undefined,
  userId: string | undefined,
  channelId: string | undefined,
  contentId: string | undefined,
  userSegment: string | undefined,
): DaiVideoSource {
  if (!uri || !daiBaseUrl) return { uri };
  const segment: [string, unknown][] = userSegment ? [['useg', userSegment]] : [];
  const session: [string, unknown][] = userId
    ? [
        ['consent', true],
        ['userId', userId],
        ...segment,
        ['channelId', channelId],
        ['deviceType', device().type],
        ['os', device().os],
        ['screenSize', `${screenWidth}x${screenHeight}`],
        ['yo.av', 4],
        ['yo.br', false],
        ['yo.ac', true],
      ]
    : [['channelId', channelId], ...segment, ['yo.br', false], ['yo.ac', true], ['yo.av', 4]];
  const pairs: [string, unknown][] = [
    ...session,
    ['yo.lpa', true],
    ...(isAndroid() ? [['yo.p.um', true] as [string, unknown]] : []),
    ...(isLive ? [] : [['yo.p.ur', 'f'] as [string, unknown]]),
    ['contentId', contentId],
  ];
  // The ad service reads the values as they are.
  const query = `?${pairs.map(([name, value]) => `${name}=${value}`).join('&')}`;
  return {
    uri,
    type: isAndroid() ? 'mpd' : 'm3u8',
    headers: {
      daiUrl: `${daiBaseUrl}${isLive ? '' : toBase64(uri)}${query}`,
      isLive: String(isLive),
      retryCount: String(retryCount),
    },
  };
}
