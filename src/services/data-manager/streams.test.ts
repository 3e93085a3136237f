import { checkConcurrencyStream, getLicenseStream } from './streams';
import { aSource, mockResponse, sent } from './testing/backEnd';

test('a stream session is reported at its own address, without empty values', async () => {
  mockResponse({ nextUpdateInSec: 30 });
  const filters = ['sessionId[1-2]', 'deviceId[d]', 'assetId[]', 'profileId[p]'];
  const datasource = aSource('Streaming', 'content_reporting', filters);
  expect(await checkConcurrencyStream({ datasource, accessToken: 'token' })).toEqual({ nextUpdateInSec: 30 });
  expect(sent().pathname).toBe('/v1/stream/session/1-2/streaming');
  expect(JSON.parse(String(sent().body))).toEqual({ deviceId: 'd', profileId: 'p' });
});

test('a licence is requested without the app’s own headers', async () => {
  mockResponse({ license: 'L' });
  const request = { url: 'https://drm/widevine/1', accessToken: 'token', spcString: 'spc' };
  expect(await getLicenseStream(request)).toBe('L');
  expect(sent().headers).not.toHaveProperty('X-Tavorin-AppVariant');
  expect(sent().body).toBe('{"spc":"spc"}');
});
