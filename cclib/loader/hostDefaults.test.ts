import { inspect } from 'node:util';
import { CCLogger, LoggingLevel } from 'cclib/ccLogger';
import { ConfigParam } from 'cclib/configConfiguration';
import { DefaultWebCacheResolver, WebFileReader } from './local/webDefaults';
import { AxiosApiResolver } from './remote/axiosApiResolver';
import { FetchRemoteResolver } from './remote/fetchRemoteResolver';
import { RequestConfig, RequestMethod } from './remote/requestConfig';

const quiet = new CCLogger(LoggingLevel.ERROR);

const aRequest = (url: string) =>
  new RequestConfig(
    url,
    [],
    [new ConfigParam('preview', 'no'), new ConfigParam('apiKey', 'a&b'), new ConfigParam('preview', 'true')],
    RequestMethod.GET,
    20,
  );

afterEach(() => jest.restoreAllMocks());

test('the parameters join those of the address, and the later of two counts', async () => {
  const fetchMock = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{"b":1.50}'));
  const response = await new FetchRemoteResolver(quiet).loadConfig(aRequest('https://service.example/?a=1'));
  expect(fetchMock.mock.calls[0]?.[0]).toBe('https://service.example/?a=1&preview=true&apiKey=a%26b');
  expect(response).toEqual({ body: '{"b":1.50}', statusCode: 200, eTag: '' });
});

test('a silent service runs into the time limit: one resolver fails, the other gives an empty answer', async () => {
  jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}));
  const request = aRequest('https://service.example');
  await expect(new FetchRemoteResolver(quiet).loadConfig(request)).rejects.toThrow('Timeout');
  expect(await new AxiosApiResolver(quiet).loadConfig(request)).toEqual({ body: '', statusCode: 0, eTag: '' });
});

test('a slow body runs into the time limit of the library’s own resolver only', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    const sendLate = (body: ReadableStreamDefaultController) =>
      void setTimeout(() => {
        body.enqueue(new TextEncoder().encode('{}'));
        body.close();
      }, 60);
    return new Response(new ReadableStream({ start: sendLate }));
  });
  const request = aRequest('https://service.example');
  expect(await new FetchRemoteResolver(quiet).loadConfig(request)).toMatchObject({ body: '{}', statusCode: 200 });
  expect(await new AxiosApiResolver(quiet).loadConfig(request)).toEqual({ body: '', statusCode: 0, eTag: '' });
});

test('an unusable address fails without naming the key that it carries', async () => {
  const failure = await new FetchRemoteResolver(quiet).loadConfig(aRequest('https://')).catch((error) => error);
  expect(failure).toBeInstanceOf(Error);
  expect(inspect(failure)).not.toContain('a%26b');
});

test('the default storage gives back a text, and the empty text for a key never written', async () => {
  const storage = new DefaultWebCacheResolver();
  expect(await storage.read('default_config')).toBe('');
  await storage.put('default_config', '{}');
  expect(await storage.read('default_config')).toBe('{}');
});

test.each([
  [200, 'text'],
  [0, 'text'],
  [404, null],
])('a file answered with status %d reads as %s', async (status, expected) => {
  class FakeRequest {
    status = status;
    responseText = 'text';
    open() {}
    send() {}
  }
  Object.assign(globalThis, { XMLHttpRequest: FakeRequest });
  expect(await new WebFileReader().read('config.json')).toBe(expected);
});
