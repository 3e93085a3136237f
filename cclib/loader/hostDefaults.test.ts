/*
 * Checks the built-in resolvers, storage and file reader against replaced globals instead of a
 * real network. The two resolvers get the same requests, so that their different behaviour on
 * timeouts and slow bodies shows side by side.
 */
import { inspect } from 'node:util';
import { CCLogger, LoggingLevel } from 'cclib/ccLogger';
import { ConfigParam } from 'cclib/configConfiguration';
import { DefaultWebCacheResolver, WebFileReader } from './local/webDefaults';
import { AxiosApiResolver } from './remote/axiosApiResolver';
import { FetchRemoteResolver } from './remote/fetchRemoteResolver';
import { RequestConfig, RequestMethod } from './remote/requestConfig';

const quiet = new CCLogger(LoggingLevel.ERROR);

/**
 * The parameters contain one name twice and a value that needs escaping. The last argument is the
 * timeout in milliseconds: 20 keeps the timeout tests short and is well below the 60 of the slow
 * body.
 */
const aRequest = (url: string) =>
  new RequestConfig(
    url,
    [],
    [new ConfigParam('preview', 'no'), new ConfigParam('apiKey', 'a&b'), new ConfigParam('preview', 'true')],
    RequestMethod.GET,
    20,
  );

// Without this, a replaced fetch would stay in place for the following tests.
afterEach(() => jest.restoreAllMocks());

test('parameters are added to those of the address, and the later of two with the same name is used', async () => {
  const fetchMock = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{"b":1.50}'));
  const response = await new FetchRemoteResolver(quiet).loadConfig(aRequest('https://service.example/?a=1'));
  // The repeated parameter keeps its first position but takes its later value, so preview=true
  // stands before apiKey. The & in the key becomes %26, as it would otherwise start a new
  // parameter.
  expect(fetchMock.mock.calls[0]?.[0]).toBe('https://service.example/?a=1&preview=true&apiKey=a%26b');
  // The body must stay the exact text: parsing and writing it again would turn 1.50 into 1.5.
  expect(response).toEqual({ body: '{"b":1.50}', statusCode: 200, eTag: '' });
});

test('after a timeout, one resolver rejects, and the other returns an empty response', async () => {
  // This promise never settles, so only the timeout can end the request.
  jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}));
  const request = aRequest('https://service.example');
  await expect(new FetchRemoteResolver(quiet).loadConfig(request)).rejects.toThrow('Timeout');
  expect(await new AxiosApiResolver(quiet).loadConfig(request)).toEqual({ body: '', statusCode: 0, eTag: '' });
});

test('a slow body only causes a timeout in the default resolver', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    const sendLate = (body: ReadableStreamDefaultController) =>
      void setTimeout(() => {
        body.enqueue(new TextEncoder().encode('{}'));
        body.close();
      }, 60);
    // The response itself is there at once; only its body arrives after 60 ms, which is past the
    // limit of 20 ms.
    return new Response(new ReadableStream({ start: sendLate }));
  });
  const request = aRequest('https://service.example');
  expect(await new FetchRemoteResolver(quiet).loadConfig(request)).toMatchObject({ body: '{}', statusCode: 200 });
  expect(await new AxiosApiResolver(quiet).loadConfig(request)).toEqual({ body: '', statusCode: 0, eTag: '' });
});

test('the error for an invalid address doesn’t contain the API key', async () => {
  // With no host in it, the address can't be parsed. The catch turns the rejection into a value
  // that can be examined.
  const failure = await new FetchRemoteResolver(quiet).loadConfig(aRequest('https://')).catch((error) => error);
  expect(failure).toBeInstanceOf(Error);
  // inspect also shows nested properties such as a cause, where the address could appear even if
  // the message leaves it out.
  expect(inspect(failure)).not.toContain('a%26b');
});

test('the default storage returns a stored text, and an empty text for an unknown key', async () => {
  const storage = new DefaultWebCacheResolver();
  expect(await storage.read('default_config')).toBe('');
  await storage.put('default_config', '{}');
  expect(await storage.read('default_config')).toBe('{}');
});

test.each([
  [200, 'text'],
  [0, 'text'],
  [404, null],
])('a file whose response has status %d is read as %s', async (status, expected) => {
  class FakeRequest {
    /**
     * The value on the right is the parameter of the test, not the field itself.
     */
    status = status;
    /**
     * The text is the same for each status, so the null for 404 can only come from the status
     * check.
     */
    responseText = 'text';
    open() {}
    send() {}
  }
  Object.assign(globalThis, { XMLHttpRequest: FakeRequest });
  expect(await new WebFileReader().read('config.json')).toBe(expected);
});
