import { isAndroid } from 'src/platform/os';
import { isTablet, screenHeight, screenWidth } from 'src/platform/screen/scaling';
import { toBase64 } from 'src/services/http/toBase64';

interface StreamWithAds {
  uri: string;
  isLive: boolean;
  /** Nothing where the channel has no ad service. */
  daiBaseUrl?: string;
  /** The ad service's name for the channel. */
  channelId?: string;
  contentId?: string;
  /** The ad service's name for the viewer. */
  userId?: string;
  /** The group of viewers that the ads are chosen for. */
  userSegment?: string;
  /** Attempts that have failed. */
  retryCount: number;
}

interface DaiVideoSource {
  uri: string;
  type?: 'mpd' | 'm3u8';
  /**
   * What a video element would open a session with the ad service by. Ours open none and play the plain stream: they send
   * these to nobody, as they name the viewer.
   */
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
  // The ad service reads the values as they are.
  return parameters.map(([name, value]) => `${name}=${value}`).join('&');
}
