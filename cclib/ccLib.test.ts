import { createCipheriv, createHash } from 'node:crypto';
import {
  CCLibBuilder,
  CCLogger,
  CCResult,
  ConfigConfiguration,
  ConfigHeader,
  ConfigParam,
  ConfigType,
  CustomWebCacheProvider,
  CustomWebFileReader,
  DisplayConditionResolver,
  FailureReason,
  FailureSource,
  FallbackConfiguration,
  LocalStorage,
  LoggingLevel,
  RemoteConfiguration,
} from './index';
import { aDocument } from './testing/aDocument';

const KEY = 'key $& 1';

const named = (groupName: string, changes: object = {}) =>
  aDocument({ groupName, languages: { sv: { code: 'sv', url: '<baseUrl>/sv?key=<apiKey>' } }, ...changes });

function encipher(passcode: string, apiKey: string): string {
  const vector = Buffer.alloc(16, 7);
  const cipher = createCipheriv('aes-256-cbc', createHash('sha256').update(apiKey).digest(), vector);
  return `${vector.toString('hex')}:${cipher.update(passcode, 'utf8', 'hex')}${cipher.final('hex')}`;
}

/** Fakes the configuration service and the internet connection. */
class FakeInternet {
  document: unknown = named('first');
  status = 200;
  isOnline = true;
  readonly requests: { url: URL; headers: Record<string, string> }[] = [];

  readonly fetch = async (
    address: string,
    { method, headers }: { method: string; headers: Record<string, string> },
  ) => {
    if (!this.isOnline) throw new TypeError('Failed to fetch');
    if (method === 'HEAD') return new Response(null);
    this.requests.push({ url: new URL(address), headers });
    const body = typeof this.document === 'string' ? this.document : JSON.stringify(this.document);
    const eTag = `"${createHash('md5').update(body).digest('hex')}"`;
    return this.status === 200 && headers['If-None-Match'] === eTag
      ? new Response(null, { status: 304 })
      : new Response(body, { status: this.status, headers: { ETag: eTag } });
  };

  get lastRequest() {
    return this.requests.at(-1)!;
  }
}

class FakeStorage extends CustomWebCacheProvider {
  readonly entries = new Map<string, string>();
  readonly fullFor = new Set<string>();

  async loadFromCache(key: string) {
    return this.entries.get(key);
  }

  async saveToCache(key: string, value: string) {
    if (this.fullFor.has(key)) throw new Error('The storage is full');
    this.entries.set(key, value);
  }
}

class FakeFiles extends CustomWebFileReader {
  files: Record<string, string> = { 'main.json': JSON.stringify(named('built in', { lastUpdate: 'today' })) };

  readFromFile(path: string) {
    return this.files[path] === undefined ? null : Promise.resolve(this.files[path]);
  }
}

class ListeningLogger extends CCLogger {
  readonly lines: string[] = [];
  override logMessage = (message: string) => void this.lines.push(message);
  override logWarning = this.logMessage;
  override logError = (message: string, throwable: unknown = null) => void this.lines.push(`${message} ${throwable}`);
}

let internet: FakeInternet;
let storage: FakeStorage;
let files: FakeFiles;
let logger: ListeningLogger;

beforeEach(() => {
  internet = new FakeInternet();
  storage = new FakeStorage();
  files = new FakeFiles();
  logger = new ListeningLogger(LoggingLevel.ALL);
  globalThis.fetch = internet.fetch as unknown as typeof fetch;
});

afterEach(() => jest.restoreAllMocks());

interface LibraryOptions {
  apiKey?: string;
  safeMode?: boolean;
  type?: ConfigType;
}

/** Creates a library. The app creates a new one for each load, so only the storage may keep data between loads. */
function aLibrary({ apiKey = KEY, safeMode = true, type = ConfigType.MAIN }: LibraryOptions = {}) {
  const library = new CCLibBuilder('https://service.example')
    .setCacheResolver(storage)
    .setFileReader(files)
    .setCustomLogger(logger)
    .setSafeMode(safeMode)
    .build();
  library.registerConfig(
    new ConfigConfiguration(
      type,
      new FallbackConfiguration('main.json'),
      new RemoteConfiguration(
        [new ConfigHeader('x-os', 'ios'), new ConfigHeader('X-Device', 'mobile')],
        [new ConfigParam('now', '5'), new ConfigParam('apiKey', apiKey)],
      ),
    ),
  );
  return library;
}

/** Summarises a result: the group's name, the variant, whether it is new, and then the errors. */
function summaryOf(result: CCResult) {
  const errors = result.errors.map(({ source, failureReason }) => `${source.name}:${failureReason.kind}`);
  if (result instanceof CCResult.Failure) return ['failure', ...errors];
  const { config, configVariant, isNew } = result.configResponse;
  return [config.groupName, configVariant.name, isNew ? 'new' : 'old', ...errors];
}

const load = async (options?: LibraryOptions) => summaryOf(await aLibrary(options).load(options?.type));

test('if the service fails, the stored copy is used, or the fallback file if that copy has another API key', async () => {
  expect(await load()).toEqual(['first', 'REMOTE', 'new']);
  const { url, headers } = internet.lastRequest;
  const token = createHash('md5').update(`apiKey=${KEY}X-Device=mobilex-os=ios`).digest('hex');
  expect(url.pathname).toBe(`/v4/group/${token}`);
  expect(Object.fromEntries(url.searchParams)).toEqual({ apiKey: KEY, now: '5', preview: 'true' });
  expect(headers).toEqual({ 'X-Device': 'mobile', 'x-os': 'ios' });

  const savedAt = Number(storage.entries.get('default_config_last_update'));
  jest.spyOn(Date, 'now').mockReturnValue(savedAt + 60_000);
  const unchanged = await aLibrary().load();
  expect(internet.lastRequest.headers['If-None-Match']).toBe(storage.entries.get('etag_key'));
  expect(summaryOf(unchanged)).toEqual(['first', 'REMOTE', 'old']);
  expect(unchanged).toMatchObject({ configResponse: { lastUpdate: savedAt + 60_000 } });

  internet.document = named('second');
  expect(await load()).toEqual(['second', 'REMOTE', 'new']);

  internet.status = 503;
  expect(await load()).toEqual(['second', 'REMOTE', 'old', 'REMOTE_LOADER:RemoteBackendError']);
  internet.isOnline = false;
  expect(await load()).toEqual(['second', 'REMOTE', 'old', 'REMOTE_LOADER:InternetError']);

  expect(await load({ apiKey: 'another' })).toEqual([
    'built in',
    'PROVIDED',
    'old',
    'REMOTE_LOADER:InternetError',
    'CACHED_LOADER:CacheLoadTokenMismatch',
  ]);
  internet.isOnline = true;
  internet.status = 200;
  expect(await load({ apiKey: 'another' })).toEqual(['second', 'REMOTE', 'new']);
  expect(internet.lastRequest.headers).not.toHaveProperty('If-None-Match');

  storage.entries.clear();
  files.files = {};
  internet.isOnline = false;
  expect(await load()).toEqual([
    'failure',
    'REMOTE_LOADER:InternetError',
    'CACHED_LOADER:CacheConfigNotFound',
    'FALLBACK_LOADER:FallbackConfigNotFound',
  ]);
});

test.each<[response: unknown, status: number, outcome: string]>([
  ['', 200, 'RemoteBackendError'],
  ['<html>', 502, 'RemoteBackendError'],
  ['{"groupId": "g", "pages": {"a": ', 200, 'SerializationError'],
  [{ pages: [] }, 200, 'SerializationError'],
  [{ message: '' }, 401, 'RemoteBackendError'],
  [{}, 200, 'RemoteInvalidConfig'],
])('the response %j with status %d is rejected, and the fallback file is used', async (response, status, reason) => {
  internet.document = response;
  internet.status = status;
  expect(await load()).toEqual([
    'built in',
    'PROVIDED',
    'old',
    `REMOTE_LOADER:${reason}`,
    'CACHED_LOADER:CacheConfigNotFound',
  ]);
  expect(storage.entries.size).toBe(0);
});

test('a valid document is accepted even if its response has the status 404', async () => {
  internet.status = 404;
  expect(await load()).toEqual(['first', 'REMOTE', 'new']);
});

test('a document that could not be stored is requested again, and the old copy is only used with its own API key', async () => {
  await load();
  storage.fullFor.add('default_config');
  internet.document = named('second');
  expect(await load({ apiKey: 'another' })).toEqual(['second', 'REMOTE', 'new']);
  expect(await load({ apiKey: 'another' })).toEqual(['second', 'REMOTE', 'new']);

  internet.isOnline = false;
  expect(await load({ apiKey: 'another' })).toContain('CACHED_LOADER:CacheLoadTokenMismatch');
  expect(await load()).toEqual(['first', 'REMOTE', 'old', 'REMOTE_LOADER:InternetError']);
});

test('a load succeeds even if its document can’t be stored', async () => {
  class BrokenStorage extends LocalStorage {
    read = async () => null;
    put = () => {
      throw new Error('No storage');
    };
  }
  const library = new CCLibBuilder('https://service.example')
    .setCacheResolver(new BrokenStorage())
    .setCustomLogger(logger)
    .build();
  library.registerConfig(new ConfigConfiguration(ConfigType.MAIN, null, new RemoteConfiguration([], [])));
  expect(summaryOf(await library.load())).toEqual(['first', 'REMOTE', 'new']);
  expect(logger.lines).toContain('Could not update config. Error: No storage');
});

test('after a damaged stored copy, the next load requests the whole document again', async () => {
  await load();
  storage.entries.set('default_config', '{"cut');
  expect(await load()).toEqual(['built in', 'PROVIDED', 'old', 'CACHED_LOADER:SerializationError']);
  expect(await load()).toEqual(['first', 'REMOTE', 'new']);
});

test('the fallback file replaces a main configuration without a home page', async () => {
  internet.document = named('first', { pages: { other: { intent: 'EPG' } } });
  expect(await load()).toEqual(['built in', 'PROVIDED', 'old']);
  expect(logger.lines).toContain('Invalid configuration: Home page is missing');

  files.files = {};
  expect(await load()).toEqual([
    'failure',
    'GENERAL:InvalidConfigMainPageMissing',
    'FALLBACK_LOADER:FallbackConfigNotFound',
  ]);
  expect(await load({ type: ConfigType.INITIAL })).toEqual(['first', 'REMOTE', 'new']);
});

test('new conditions are applied to the stored copy without a request', async () => {
  internet.document = named('first', {
    modules: { row: { displayConditions: 'guests' }, other: {} },
    displayConditions: { guests: { guestMode: { value: true } } },
  });
  const library = aLibrary();
  const moduleCount = (result: CCResult) =>
    result instanceof CCResult.Success ? result.configResponse.config.modules.length : 0;
  expect(moduleCount(await library.load())).toBe(2);

  class SignedIn extends DisplayConditionResolver {
    override resolve = () => false;
  }
  library.updateConditionResolver(new SignedIn());
  expect(moduleCount(await library.applyNewConditions())).toBe(1);
  expect(internet.requests).toHaveLength(1);
});

test('without a request, the fallback file is loaded at first, and later the stored copy', async () => {
  const storedGroup = async () => {
    const result = await aLibrary().loadStored();
    return result instanceof CCResult.Success && result.configResponse.config.groupName;
  };
  expect(await storedGroup()).toBe('built in');
  expect(internet.requests).toHaveLength(0);
  await aLibrary().load();
  expect(await storedGroup()).toBe('first');
  expect(internet.requests).toHaveLength(1);
});

test('the API key is inserted into the addresses of languages, but is never stored or logged', async () => {
  const result = await aLibrary().load();
  expect(result).toMatchObject({
    configResponse: { config: { languages: [{ url: `https://service.example/sv?key=${KEY}` }] } },
  });
  await load();
  expect([...storage.entries.values(), ...logger.lines].filter((text) => text.includes(KEY))).toEqual([]);
});

test('loading a type that is not registered returns a failure and doesn’t reject', async () => {
  const result = await aLibrary().load(ConfigType.OFFLINE);
  expect(summaryOf(result)).toEqual(['failure', 'UNKNOWN:ConfigurationNotFound']);
});

test('an offline configuration only uses its fallback file', async () => {
  expect(await load({ type: ConfigType.OFFLINE })).toEqual(['built in', 'PROVIDED', 'old']);
  expect([internet.requests.length, storage.entries.size]).toEqual([0, 0]);
});

test('without safe mode, every load fails if a fallback file is invalid or can’t be read', async () => {
  files.files['main.json'] = '{"pages": 1}';
  expect(await load({ safeMode: false })).toEqual(['failure', 'FALLBACK_LOADER:FallbackSerialisationFailed']);

  const broken = new Error('broken');
  files.readFromFile = () => Promise.reject(broken);
  const result = await aLibrary({ safeMode: false }).load();
  expect(summaryOf(result)).toEqual(['failure', 'UNKNOWN:UnknownError']);
  expect(result.errors[0]?.failureReason.throwable).toBe(broken);
});

describe('the developer passcode', () => {
  test('must match exactly, and is only valid with the API key that it was encrypted with', async () => {
    internet.document = named('first', { secretPasscode: encipher('Ångström1', KEY) });
    const library = aLibrary();
    expect(await library.hasPasscode()).toBe(false);
    await library.load();
    expect(await library.hasPasscode()).toBe(true);
    expect(await library.validatePasscode('Ångström1')).toBe(true);
    expect(await library.validatePasscode('ångström1')).toBe(false);
    expect(await aLibrary({ apiKey: 'another' }).validatePasscode('Ångström1')).toBe(false);
    expect(logger.lines.join()).not.toContain('ngström1');
  });

  test.each(['', 'abcd', 'abc:abcd', '1g:abcd', `${'00'.repeat(16)}:00`])(
    'stored as "%s" matches nothing',
    async (stored) => {
      storage.entries.set('passcode_key', stored);
      expect(await aLibrary().validatePasscode('')).toBe(false);
    },
  );

  test('is deleted when a new document has none', async () => {
    storage.entries.set('passcode_key', 'old');
    const library = aLibrary();
    await library.load();
    expect(await library.hasPasscode()).toBe(false);
  });
});

test('the reason for a failure shows its kind, and two errors of the service with the same content are equal', () => {
  const { InternetError, InvalidConfigEmptyMenu, RemoteBackendError, SerializationError } = FailureReason;
  expect(`${new InternetError()}`).toBe("InternetError (message='Remote config could not be loaded', throwable=null)");
  expect(`${new InvalidConfigEmptyMenu('x')}`).toBe("InvalidConfigEmptyMenu (message='x')");
  expect(new SerializationError(new Error('a')).message).toBe('Serialization error null');
  expect(new RemoteBackendError('500', null).message).toBe('Backend error: code 500, message null');
  expect(new RemoteBackendError('1', 'm').equals(new RemoteBackendError('1', 'm'))).toBe(true);
  expect(FailureSource.valueOf('GENERAL')).toBe(FailureSource.GENERAL);
});
