import { overrideOs } from 'src/platform/os';
import { getDaiVideoSrc } from './getDaiVideoSrc';

const live = {
  uri: 'https://a/live.mpd',
  isLive: true,
  daiBaseUrl: 'https://ads/live',
  channelId: 'c9',
  contentId: '42',
  userId: 'u1',
  retryCount: 0,
};

afterEach(() => overrideOs(undefined));

test('the ad address of a live stream contains the viewer and the channel', () => {
  const source = getDaiVideoSrc({ ...live, retryCount: 2 });
  expect(source).toMatchObject({
    uri: 'https://a/live.mpd',
    type: 'mpd',
    headers: { isLive: 'true', retryCount: '2' },
  });
  expect(source.headers?.daiUrl.replace(/screenSize=[\d.]+x[\d.]+/, 'screenSize=S')).toBe(
    'https://ads/live?consent=true&userId=u1&channelId=c9&deviceType=android_phone&os=android&screenSize=S&yo.av=4&yo.br=false&yo.ac=true&yo.lpa=true&yo.p.um=true&contentId=42',
  );
});

test('the ad address of a recording contains its stream address', () => {
  overrideOs('ios');
  const source = getDaiVideoSrc({
    uri: 'https://a/ø.m3u8',
    isLive: false,
    daiBaseUrl: 'https://ads/cu/',
    channelId: 'c9',
    contentId: 'crid',
    userSegment: 'young',
    retryCount: 0,
  });
  expect(source.type).toBe('m3u8');
  expect(source.headers?.daiUrl).toBe(
    `https://ads/cu/${Buffer.from('https://a/ø.m3u8').toString('base64')}?channelId=c9&useg=young&yo.br=false&yo.ac=true&yo.av=4&yo.lpa=true&yo.p.ur=f&contentId=crid`,
  );
});

test('without an ad service, the plain stream is played', () => {
  expect(getDaiVideoSrc({ ...live, daiBaseUrl: undefined })).toEqual({ uri: live.uri });
});
