import { CCLogger, LoggingLevel } from 'cclib/ccLogger';
import { DisplayConditionResolver } from 'cclib/filters/displayConditionResolver';
import { toCcConfig } from 'cclib/model/convert/toCcConfig';
import { readConfig } from 'cclib/serialization/readConfig';
import { aDocument } from 'cclib/testing/aDocument';
import { ENV_CONFIG } from 'src/environments/envConfig';
import { deviceInfo } from 'src/platform/device';
import { overrideOs } from 'src/platform/os';
import { convertCCQConfigToDefault } from './convertConfig';

type Sections = Parameters<typeof aDocument>[0];

function convert(sections: Sections = {}, { isGuest = false, lastUpdate = 5 as number | null } = {}) {
  const document = readConfig(JSON.stringify(aDocument(sections)), 'strict');
  const config = toCcConfig(document, new DisplayConditionResolver(), new CCLogger(LoggingLevel.ERROR));
  return convertCCQConfigToDefault({ config, lastUpdate }, 'PROD', isGuest);
}

const homeModule = (sections: Sections) => convert(sections).content_config.configs[0]?.modules[0];
const aRow = (items: string[], changes = {}) => ({
  row: { title: 'Row', template: '16x9_m', type: 'stripe', items, ...changes },
});

afterEach(() => {
  jest.restoreAllMocks();
  overrideOs(undefined);
});

test('names the configuration by its group and the time of its last update', () => {
  expect(convert({ groupName: 'Main' }).api_config.config_id).toBe('Main (5)');
  expect(convert({ groupName: 'Main' }, { lastUpdate: null }).api_config.config_id).toBe('Main (null)');
  expect(convert({ groupName: null }).api_config.config_id).toBe('(5)');
});

test('uses a setting only if it has a valid value', () => {
  const withSettings = (settings: Record<string, string[]>) => convert({ settings: { everyone: settings } });
  expect(
    withSettings({ forcedUpgrade: ['true'], minimumVersion: ['4.1'], allowedWrongAttempts: ['3', '4'] }),
  ).toMatchObject({ app_config: { forced_update: true, minimum_version: '4.1' }, allowedWrongAttempts: '3' });
  for (const forcedUpgrade of [['false'], ['TRUE'], ['']]) {
    expect(withSettings({ forcedUpgrade }).app_config.forced_update).toBeUndefined();
  }
});

test('an invalid age rating is left out alone, and an invalid list of avatars removes only the avatars', () => {
  const contentRatings = ['{"value": 7, "forKids": true}', '{"value": ', 'null', '{"value": 18, "forKids": false}'];
  const userProfiles = ['{"a": "x", "b": 3, "c": null}'];
  expect(convert({ settings: { everyone: { contentRatings, userProfiles } } })).toMatchObject({
    contentRatings: [
      { value: 7, forKids: true },
      { value: 18, forKids: false },
    ],
    userProfiles: [
      { key: 'a', value: 'x' },
      { key: 'b', value: '3' },
      { key: 'c', value: '' },
    ],
  });
  for (const unreadable of ['{"a"', 'null', '7']) {
    const settings = { everyone: { contentRatings, userProfiles: [unreadable] } };
    expect(convert({ settings })).toMatchObject({
      userProfiles: undefined,
      contentRatings: [{ value: 7 }, { value: 18 }],
    });
  }
});

test('builds the menus, with customer service only for signed-in users', () => {
  const menus = {
    main: {
      menuType: 'main',
      menuItems: [
        { title: 'Home', type: 'page', pageId: 'home', icon: 'house' },
        { title: 'Other app', type: 'application', androidPackageName: 'com.other' },
        { title: 'TV' },
      ],
    },
    help: { menuType: 'customerService', menuItems: [{ title: 'Call', subtitle: 'Now', url: 'https://call' }] },
  };
  const signedIn = convert({ menus });
  expect(signedIn.content_config.main_menu).toEqual([
    { title: 'Home', id: 'home', icon: 'house' },
    { title: 'Other app', id: '', icon: '' },
    { title: 'TV', id: 'LIVE_TV', icon: '' },
  ]);
  expect(signedIn.app_config.customer_service?.customer_service).toEqual([
    {
      id: 'SCREEN_SETTINGS_CUSTOMER_SERVICE',
      title: 'SCREEN_SETTINGS_CUSTOMER_SERVICE',
      action: { type: 'parent_menu' },
    },
    { id: 'Call', title: 'Call', hint: 'Now', action: { type: 'customer_service', url: 'https://call' } },
  ]);
  expect(convert({ menus }, { isGuest: true }).app_config.customer_service).toBeUndefined();
  expect(convert().app_config.customer_service).toBeUndefined();
});

test('a page uses the default style for values that its own style lacks, and the last page is always live TV', () => {
  const image = (name: string) => ({ mobile: `${name}-mobile`, tablet: `${name}-tablet` });
  const sections = {
    menus: {},
    pages: {
      plain: { intent: 'HOME', modules: [], pageStyle: 'own' },
      pictured: { intent: 'FAVOURITES', modules: [], pageStyle: 'own', backgroundImage: { tablet: 'page-tablet' } },
    },
    pageStyles: {
      own: { title: 'Own', primaryColor: '#111111', backgroundImage: image('own') },
      standard: { title: 'Standard', isDefault: true, bodyColor: '#222222', backgroundImage: image('standard') },
    },
  };
  const shown = () =>
    convert(sections).content_config.configs.map(({ intent, pageStyle }) => [intent, pageStyle?.backgroundImage]);
  expect(shown()).toEqual([
    ['HOME', 'own-mobile'],
    ['FAVORITES', 'standard-mobile'],
    [undefined, undefined],
  ]);
  jest.spyOn(deviceInfo, 'isTablet').mockReturnValue(true);
  expect(shown().slice(0, 2)).toEqual([
    ['HOME', 'own-tablet'],
    ['FAVORITES', 'page-tablet'],
  ]);
  const { configs } = convert(sections).content_config;
  expect(configs[0]?.pageStyle).toMatchObject({
    title: 'Own',
    primaryColor: '#111111',
    bodyColor: '#222222',
    isDefault: true,
  });
  expect(configs.at(-1)?.id).toBe('LIVE_TV');
});

test.each([
  ['without any styles', {}, '#EEEEEE'],
  ['with a dark background', { standard: { isDefault: true, backgroundColor: '#1B1450' } }, '#EEEEEE'],
  ['with a light background', { standard: { isDefault: true, backgroundColor: '#F5F5F5' } }, '#000000'],
])('a configuration %s and without text colours has readable texts', (_, pageStyles, bodyColor) => {
  expect(convert({ pageStyles }).content_config.configs[0]?.pageStyle).toMatchObject({ bodyColor });
});

test('a module loads its first list, and links its tiles and lists in order, each of them once', () => {
  const module = homeModule({
    modules: aRow(['tile', 'filter', 'list', 'tile']),
    items: {
      tile: { type: 'editorial', title: 'Tile', backgroundImage: { tablet: 't' } },
      filter: { type: 'filter' },
      list: { type: 'dynamic', dynamicSource: 'movies', maxNumberOfElements: 12 },
    },
    dynamicSources: {
      movies: {
        service: 's',
        subService: 'Vod',
        method: 'medialist',
        queryParameters: [
          { key: 'contentType', value: 'movie' },
          { key: 'filter', value: 'genre[drama]' },
        ],
        pathParameters: [
          { key: 'channel', value: '7' },
          { key: 'id', value: '42' },
        ],
      },
    },
  });
  expect(module?.datasource).toMatchObject({ request: { method: 'medialist' } });
  expect(module?.items).toMatchObject([{ id: 'tile', type: 'editorial', style: { background_image: null } }]);
  expect(module?.multiDataSource).toMatchObject([
    { id: 'tile', nextDataSourceId: 'list', editorialItem: { style: { background_image: '' } } },
    {
      id: 'list',
      dynamicDataSource: {
        Service: 'Vod',
        request: { method: 'medialist' },
        params: { filter: ['contentType[movie]', 'genre[drama]', 'id[42]'], size: 12 },
      },
    },
  ]);
  expect(module?.multiDataSource?.[1]?.nextDataSourceId).toBeUndefined();
});

test('a tile opens the app for this platform, and a module that opens itself does not contain itself', () => {
  const sections = {
    modules: aRow(['tile'], { template: 'button' }),
    items: {
      tile: {
        type: 'editorial',
        action: {
          actionType: 'APPLINK',
          moduleId: 'row',
          iOSDeepLink: 'other://',
          androidPackageName: 'com.other',
        },
      },
    },
  };
  const tile = () => homeModule(sections)?.items?.[0];
  expect(tile()).toMatchObject({ type: 'editorialButton', action: { package: 'com.other', module: null } });
  overrideOs('ios');
  expect(tile()?.action?.package).toBe('other://');
});

test('of two modules that open each other, each contains the other one', () => {
  const opens = (moduleId: string) => ({ type: 'editorial', action: { actionType: 'APPLINK', moduleId } });
  const [home] = convert({
    pages: { home: { intent: 'HOME', modules: ['films', 'series'] } },
    modules: { films: { items: ['toSeries'] }, series: { items: ['toFilms'] } },
    items: { toSeries: opens('series'), toFilms: opens('films') },
  }).content_config.configs;
  expect(home?.modules.map(({ items }) => items?.[0]?.action?.module?.id)).toEqual(['series', 'films']);
});

test('the stored addresses of the texts do not contain the service’s key', () => {
  const url = `https://texts.example/no?apiKey=${ENV_CONFIG('PROD').CC_ANDROID_API_KEY}`;
  const { languages } = convert({ languages: { no: { code: 'no', url } } });
  expect(languages[0]?.url).toBe('https://texts.example/no?apiKey=<apiKey>');
});
