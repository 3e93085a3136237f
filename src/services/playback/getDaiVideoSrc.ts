import { isAndroid } from 'src/platform/os';
import { isTablet, screenHeight, screenWidth } from 'src/platform/screen/scaling';
import { toBase64 } from 'src/services/http/toBase64';

interface StreamWithAds {
  uri: string;
  isLive: boolean;
  /** Undefined if the channel has no ad service. */
  daiBaseUrl?: string;
  /** The id of the channel at the ad service. */
  channelId?: string;
  contentId?: string;
  /** The id of the viewer at the ad service. */
  userId?: string;
  /** The group of viewers for which the ads are chosen. */
  userSegment?: string;
  /** The number of failed attempts. */
  retryCount: number;
}

interface DaiVideoSource {
  uri: string;
  type?: 'mpd' | 'm3u8';
  /**
   * What a video component would need to open a session with the ad service. Ours don't support such sessions and play
   * the plain stream. They never send these headers, because the headers identify the viewer.
   */
  headers?: { daiUrl: string; isLive: string; retryCount: string };
}

/**
 * The ad service's names for the kinds of devices. For Android, the capital letter in `os` distinguishes tablets from
 * phones.
 */
const device = () => {
  if (isAndroid()) {
    return isTablet ? { type: 'android_tablet', os: 'Android' } : { type: 'android_phone', os: 'android' };
  }
  return { type: isTablet ? 'ipad' : 'iphone', os: 'iOS' };
};

/**
 * The source of a stream for a video component. If the channel has an ad service, the source also contains the headers
 * for a session with that service.
 */
export function getDaiVideoSrc(stream: StreamWithAds): DaiVideoSource {
  const { uri, isLive, daiBaseUrl, retryCount } = stream;
  if (!uri || !daiBaseUrl) return { uri };
  const recording = isLive ? '' : toBase64(uri);
  return {
    uri,
    type: isAndroid() ? 'mpd' : 'm3u8',
    headers: {
      daiUrl: `${daiBaseUrl}${recording}?${adSessionQuery(stream)}`,
      isLive: String(isLive),
      retryCount: String(retryCount),
    },
  };
}

type Parameter = [name: string, value: unknown];

function adSessionQuery({ userId, userSegment, channelId, contentId, isLive }: StreamWithAds): string {
  const segment: Parameter[] = userSegment ? [['useg', userSegment]] : [];
  const known: Parameter[] = [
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
  ];
  const unknown: Parameter[] = [['channelId', channelId], ...segment, ['yo.br', false], ['yo.ac', true], ['yo.av', 4]];
  const parameters: Parameter[] = [
    ...(userId ? known : unknown),
    ['yo.lpa', true],
    ...(isAndroid() ? [['yo.p.um', true] satisfies Parameter] : []),
    ...(isLive ? [] : [['yo.p.ur', 'f'] satisfies Parameter]),
    ['contentId', contentId],
  ];
  // The ad service expects the values without encoding.
  return parameters.map(([name, value]) => `${name}=${value}`).join('&');
}
