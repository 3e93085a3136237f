import {
  CCLibBuilder,
  CCResult,
  ConfigConfiguration,
  ConfigHeader,
  ConfigParam,
  ConfigType,
  CustomWebCacheProvider,
  CustomWebFileReader,
  DisplayConditionResolver,
  FallbackConfiguration,
  LoggingLevel,
  RemoteConfiguration,
} from 'cclib/index';
import { routeTables } from 'src/environments/routes/routeTables';
import { DEVELOPER_PASSCODE } from '../configuration/passcode';
import { rows } from '../configuration/rows';
import { rowQuery, startTestDemo } from '../testing/demoClient';

let demo: Awaited<ReturnType<typeof startTestDemo>>;
beforeAll(async () => {
  demo = await startTestDemo();
});
afterEach(() => demo.call('/demo/reset', { method: 'POST' }));
afterAll(() => demo.stop());

class Memory extends CustomWebCacheProvider {
  private readonly entries = new Map<string, string>();
  override loadFromCache = async (key: string) => this.entries.get(key) ?? null;
  override saveToCache = async (key: string, value: string) => {
    this.entries.set(key, value);
    return true;
  };
}

class NoFiles extends CustomWebFileReader {
  override readFromFile = async () => '';
}

function createLibrary(apiKey = 'demo-cc-prod') {
  const library = new CCLibBuilder(demo.url)
    .setConfigPath('/v4/group')
    .setCacheResolver(new Memory())
    .setFileReader(new NoFiles())
    .setDisplayConditionResolver(new DisplayConditionResolver())
    .setLoggingLevel(LoggingLevel.ERROR)
    .build();
  const headers = [
    new ConfigHeader('x-device-type', 'mobile'),
    new ConfigHeader('x-operating-system', 'android'),
    new ConfigHeader('x-client-app-version', '1.0.0'),
  ];
  const remote = new RemoteConfiguration(headers, [new ConfigParam('apiKey', apiKey)]);
  library.registerConfig(new ConfigConfiguration(ConfigType.MAIN, new FallbackConfiguration('none'), remote));
  return library;
}

async function loadMain(library: ReturnType<typeof createLibrary>) {
  const result = await library.load(ConfigType.MAIN);
  if (!(result instanceof CCResult.Success)) throw new Error(String(result));
  return result.configResponse;
}

test('the library accepts the configuration, and uses its cache until there is a new version', async () => {
  const library = createLibrary();
  const first = await loadMain(library);
  expect([first.isNew, first.config.groupName]).toEqual([true, 'Tavorin demo 1']);
  expect((await loadMain(library)).isNew).toBe(false);
  await demo.call('/demo/switches', { method: 'POST', body: { configurationVersion: '2' } });
  expect((await loadMain(library)).isNew).toBe(true);
  expect(await library.validatePasscode(DEVELOPER_PASSCODE)).toBe(true);
});

test('a request whose digest doesn’t match its key and headers is refused', async () => {
  const { status, data } = await demo.call('/v4/group/0123?apiKey=demo-cc-prod', {
    headers: { 'x-device-type': 'mobile', 'x-operating-system': 'ios', 'x-client-app-version': '1.0.0' },
  });
  expect([status, data.code]).toEqual([403, 'DIGEST']);
});

test('every row of the configured pages has a route and content', async () => {
  const { accessToken: token } = await demo.signIn('solveig');
  const routes: Record<string, Record<string, string> | undefined> = routeTables.productionSignedIn;
  const sources = Object.entries(rows).filter(([, { source }]) => source && source.method !== 'related_content');
  const startTs = Date.now() - 86_400_000;
  for (const [name, { source }] of sources) {
    const template = routes[source!.group]?.[source!.method] ?? `no route for ${name}`;
    const path = new URL(template.replace(':id', source!.id ?? '')).pathname;
    const query = new URLSearchParams({ ...source!.query, favoriteType: 'asset', searchTerm: 'a' });
    const window = source!.method === 'catchupxdaysago' ? `&startTs=${startTs}&endTs=${Date.now()}&channelIds=101` : '';
    const { status, data } = await demo.call(`${path}?${rowQuery}&${query}${window}`, { token });
    expect([name, status]).toEqual([name, 200]);
    const isPersonal = /favourites|continue|purchases/.test(source!.method);
    expect([name, isPersonal || (data.items ?? data.channels).length > 0]).toEqual([name, true]);
  }
});

test('each language has a text for every title that only this configuration uses', async () => {
  const texts = await Promise.all(
    ['en', 'no', 'sv', 'da', 'fi'].map(
      async (language) => (await demo.call(`/demo/translations/${language}?key=demo-cc-prod`)).data,
    ),
  );
  const titles = Object.values(rows).flatMap(({ title }) => (title?.startsWith('DEMO_') ? [title] : []));
  for (const dictionary of texts) expect(titles.filter((title) => !dictionary[title])).toEqual([]);
});
