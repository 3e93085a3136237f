import { overrideOs } from 'src/platform/os';
import { getDaiVideoSrc } from './getDaiVideoSrc';

afterEach(() => overrideOs(undefined));

test('a live stream asks for ads by its viewer and channel', () => {
  const source = getDaiVideoSrc(2, 'https://a/live.mpd', true, 'https://ads/live', 'u1', 'c9', '42', undefined);
  expect(source).toMatchObject({
    uri: 'https://a/live.mpd',
    type: 'mpd',
    headers: { isLive: 'true', retryCount: '2' },
  });
  expect(source.headers?.daiUrl.replace(/screenSize=[\d.]+x[\d.]+/, 'screenSize=S')).toBe(
    'https://ads/live?consent=true&userId=u1&channelId=c9&deviceType=android_phone&os=android&screenSize=S&yo.av=4&yo.br=false&yo.ac=true&yo.lpa=true&yo.p.um=true&contentId=42',
  );
});

test('a recording names its stream in the address', () => {
  overrideOs('ios');
  const source = getDaiVideoSrc(0, 'https://a/ø.m3u8', false, 'https://ads/cu/', undefined, 'c9', 'crid', 'young');
  expect(source.type).toBe('m3u8');
  expect(source.headers?.daiUrl).toBe(
    `https://ads/cu/${Buffer.from('https://a/ø.m3u8').toString('base64')}?channelId=c9&useg=young&yo.br=false&yo.ac=true&yo.av=4&yo.lpa=true&yo.p.ur=f&contentId=crid`,
  );
});

test('without an ad service, the stream plays as it is', () => {
  expect(getDaiVideoSrc(0, 'https://a/live.mpd', true, undefined, 'u1', 'c9', '42', undefined)).toEqual({
    uri: 'https://a/live.mpd',
  });
});
