/*
 * Tests how a document becomes the model, and how addresses of languages are completed. `convert`
 * merges a test's sections into a document from `aDocument`, passes it as JSON through the strict
 * reader and converts the result, so most tests cover reading and converting together. Sections
 * that a test leaves out come from `aDocument`, for example the module `row` with the item `card`.
 * `HidingResolver` decides what is shown, and `SilentLogger` keeps the log texts for comparison.
 */
import { CCLogger, LoggingLevel } from 'cclib/ccLogger';
import { ConfigConfiguration, ConfigParam, ConfigType, RemoteConfiguration } from 'cclib/configConfiguration';
import type { DisplayContext } from 'cclib/filters/displayCondition';
import { DisplayConditionResolver } from 'cclib/filters/displayConditionResolver';
import type { ConfigDisplayCondition } from 'cclib/serialization/displayConditions';
import { readConfig } from 'cclib/serialization/readConfig';
import { aDocument } from 'cclib/testing/aDocument';
import { CcPageStyle } from '../pages';
import { toCcConfig } from './toCcConfig';
import { transformConfig } from './transformConfig';

class SilentLogger extends CCLogger {
  readonly errors: string[] = [];
  readonly messages: string[] = [];
  constructor() {
    super(LoggingLevel.ALL);
  }
  override logError(message: string) {
    this.errors.push(message);
  }
  override logMessage(message: string) {
    this.messages.push(message);
  }
}

/** Hides entries with the condition `hidden` below, and all entries of the given contexts. */
class HidingResolver extends DisplayConditionResolver {
  /**
   * Gets one name per call, also for entries without a condition, so it shows the number and the
   * order of the evaluations.
   */
  readonly contextsTested: string[] = [];
  constructor(private readonly contexts: string[] = []) {
    super();
  }
  override isDisplayable(condition: ConfigDisplayCondition | null, context: DisplayContext) {
    this.contextsTested.push(context.name);
    // An entry without a condition stays visible even in a listed context. To hide an entry by its
    // context, a test must give it a condition.
    return !condition || (condition.guestMode === null && !this.contexts.includes(context.name));
  }
}
/**
 * `contextual` sets no `guestMode`, so only the resolver's list of contexts can hide an entry that
 * uses it.
 */
const displayConditions = { hidden: { guestMode: { value: true } }, contextual: {} };
const hidden = { displayConditions: 'hidden' };

/**
 * The default resolver is created anew for each call, so recorded contexts don't carry over
 * between tests.
 */
function convert(sections: Parameters<typeof aDocument>[0], resolver = new HidingResolver()) {
  const logger = new SilentLogger();
  const document = readConfig(JSON.stringify(aDocument({ displayConditions, ...sections })), 'strict');
  return { model: toCcConfig(document, resolver, logger), logger };
}

const idsOf = (entries: readonly { id: string }[] | undefined) => entries?.map(({ id }) => id);

describe('converting the document', () => {
  it('replaces ids by their records, and equal ids by the same record', () => {
    const { model } = convert({
      pages: {
        home: { intent: 'HOME', slug: 'h', modules: ['row', 'gone', 'row'], pageStyle: 'plain' },
        b: { modules: ['row'] },
      },
      items: { card: { dynamicSource: 'source', backgroundImage: { mobile: 'm' } } },
      dynamicSources: { source: { service: 's', method: 'm', queryParameters: [{ key: 'k', value: 'v' }] } },
      pageStyles: {
        plain: { title: 'Plain', logo: { pc: 'p' } },
        first: { isDefault: true },
        second: { isDefault: true },
      },
    });
    const [home, other] = model.pages;
    // `gone` has no record and is dropped, while the repeated `row` stays twice.
    expect(idsOf(home?.modules)).toEqual(['row', 'row']);
    // `toBe` compares identity: the page must hold the very record that the model lists, not an
    // equal copy.
    expect(home?.modules[0]).toBe(model.modules[0]);
    expect(home?.pageStyle).toMatchObject({ title: 'Plain', logo: { pc: 'p', mobile: null } });
    // Page `b` names no style. Two styles are marked as default, and the test leaves open which of
    // them is used.
    expect(other?.pageStyle).toBe(model.defaultPageStyle);
    expect(model.defaultPageStyle.isDefault).toBe(true);
    expect(model.modules[0]?.items[0]).toMatchObject({
      id: 'card',
      backgroundImage: { mobile: 'm' },
      dynamicSource: { method: 'm', pathParameters: null, queryParameters: [{ key: 'k', value: 'v' }] },
    });
    expect(model.menus[0]?.menuItems[0]?.page).toBe(home);
    expect(model.getPage('h')).toBe(home);
  });

  it('leaves out hidden entries everywhere', () => {
    const { model } = convert({
      pages: { home: { modules: ['row', 'secret', 'unseen'] }, secret: hidden },
      modules: { row: { items: ['card', 'secret'] }, secret: hidden, unseen: { invisible: true } },
      items: { card: { displayConditions: 'no such condition' }, secret: hidden },
      adSettings: { a: hidden, b: { type: 'CONTENT', adFormat: ['x', 'y'] } },
    });
    expect(idsOf(model.pages)).toEqual(['home']);
    // `secret` is hidden by its condition and is missing from the whole model. `unseen` is only
    // removed from the page, so the next expectation still finds it among all modules.
    expect(idsOf(model.pages[0]?.modules)).toEqual(['row']);
    expect(idsOf(model.modules)).toEqual(['row', 'unseen']);
    // A reference to a condition that doesn't exist leaves `card` visible.
    expect(idsOf(model.modules[0]?.items)).toEqual(['card']);
    expect(model.experimentalAdSettings.map(String)).toEqual([
      'CcAdSettings(adType=CONTENT, adUnit=null, adFormat=[x, y], contentFormat=null)',
    ]);
  });

  it('calls the resolver for one kind of entry after the other', () => {
    const resolver = new HidingResolver();
    convert(
      {
        pages: { a: { intent: 'AUTO_COLLECTION' } },
        settings: { a: {} },
        featureFlags: { a: {} },
        adSettings: { a: {} },
      },
      resolver,
    );
    // The comparison covers order and number, so an additional evaluation of an entry would also
    // fail. Ad settings are tested under the name SETTINGS too, which is why it occurs twice.
    expect(resolver.contextsTested).toEqual([
      'ITEMS',
      'MODULE',
      'MODULE',
      'PAGE',
      'MENU',
      'SETTINGS',
      'FEATURE_FLAGS',
      'SETTINGS',
    ]);
  });

  // G and G2 are galleries, M and N are not. In "M G G2" the page starts with M, so G moves to the
  // front and G2 is dropped. "G M G2" starts with a gallery and has only one other module, so it
  // stays whole. "G M N G2" has two others and loses G2.
  it.each([
    ['M G', 'G M'],
    ['G M N', 'G M N'],
    ['G M N G2', 'G M N'],
    ['M G G2', 'G M'],
    ['G G2', 'G G2'],
    ['G M G2', 'G M G2'],
    ['M N', 'M N'],
  ])('arranges the galleries of a page: %s becomes %s', (listed, expected) => {
    const gallery = { template: 'gallery' };
    const { model } = convert({
      pages: { home: { modules: listed.split(' ') } },
      modules: { G: gallery, G2: gallery, M: {}, N: {} },
    });
    expect(idsOf(model.pages[0]?.modules)).toEqual(expected.split(' '));
  });

  it('creates the collection page of a module from the first auto-collection page that is shown', () => {
    const auto = { intent: 'AUTO_COLLECTION', modules: ['x', 'y'] };
    const { model } = convert(
      {
        pages: { passedOver: { ...auto, ...hidden }, auto: { ...auto, displayConditions: 'contextual' } },
        modules: { x: hidden, y: {}, k: { autoCollection: true, slug: 'k', title: 'K', template: 'button' } },
      },
      new HidingResolver(['PAGE']),
    );
    // No page is shown in this test, so the module has to be taken from the list of all modules.
    const k = model.modules.find(({ id }) => id === 'k');
    // The resolver hides `auto` as an ordinary page, yet it still serves as the template of the
    // collection page.
    expect(model.pages).toEqual([]);
    expect(k?.collectionPage?.id).toBe('auto');
    expect(idsOf(k?.collectionPage?.modules)).toEqual(['x', 'autoCollection']);
    // The copy is made before the module gets its `collectionPage`, so the field is null here and
    // the records don't nest further. Title and template are kept, while id and type are replaced.
    expect(k?.collectionPage?.modules[1]).toMatchObject({
      title: 'K',
      type: { name: 'COLLECTION' },
      template: { name: 'BUTTON' },
      collectionPage: null,
    });
  });

  it('leaves out menu items without a target, and sub-menus of sub-menus', () => {
    const { model, logger } = convert({
      menus: {
        main: {
          menuItems: [
            { title: 'Lost', type: 'page', pageId: 'gone' },
            { title: 'No app', type: 'application', webURL: '' },
            { title: 'App', type: 'application', webURL: '', tizenStore: 't' },
            { title: 'Open', submenuId: 'sub' },
            { title: 'Wrong', submenuId: 'main' },
          ],
        },
        sub: { ...hidden, menuType: 'submenu', menuItems: [{ title: 'Loop', submenuId: 'sub' }] },
        service: { ...hidden, menuType: 'customerService' },
      },
    });
    // `service` is hidden, and `sub` appears only inside the item that opens it.
    expect(model.menus).toHaveLength(1);
    const [app, open, wrong, ...rest] = model.menus[0]?.menuItems ?? [];
    expect(rest).toEqual([]);
    expect(app?.appLink).toMatchObject({ webURL: '', tizenStore: 't', iOSDeepLink: null });
    // The condition of `sub` doesn't keep it from being opened. Its item `Loop` refers to `sub`
    // itself and gets null, because sub-menus are converted without sub-menus of their own.
    expect(open?.subMenu?.menuItems.map(({ title, subMenu }) => [title, subMenu])).toEqual([['Loop', null]]);
    // `main` is not a sub-menu, so the lookup gives null. The item stays, since only the types
    // PAGE and APPLICATION require a target.
    expect(wrong?.subMenu).toBeNull();
    // The exact list also proves that each dropped item is logged once.
    expect(logger.errors).toEqual([
      'Menu item Lost was filtered out due to type PAGE, but page is missing',
      'Menu item No app was filtered out due to type APPLICATION, but appPackageName is missing',
    ]);
  });

  it('uses only the first settings and the first flags that are shown', () => {
    const group = (value: string) => ({ [value]: value });
    const { model, logger } = convert({
      settings: { a: { ...group('a'), ...hidden }, b: { ...group('b'), list: [] }, c: group('c') },
      featureFlags: { a: { old: true, ...hidden }, b: { on: true, off: false }, c: { late: true } },
    });
    // `a` is hidden and `b` is the first group shown, so `c` is ignored. An empty list has no
    // first value and gives null, whereas `getValues` below returns the list itself.
    expect(['a', 'b', 'c', 'list'].map((key) => model.settings.getValue(key))).toEqual([null, 'b', null, null]);
    expect([model.settings.getValues('list'), model.settings.getValues('a')]).toEqual([[], null]);
    // `old` and `late` are unknown and `off` is set to false. `getValue` returns false in both
    // cases.
    expect(['old', 'on', 'off', 'late'].map((key) => model.featureFlags.getValue(key))).toEqual([
      false,
      true,
      false,
      false,
    ]);
    expect(logger.messages).toHaveLength(3);
    expect(logger.messages[1]).toBe('settings before filtering {b=[b], list=[]}');
  });

  it('creates an empty model from an empty document', () => {
    // `convert` can't be used here, because `aDocument` would fill in sections.
    const model = toCcConfig(readConfig('{}', 'strict'), new DisplayConditionResolver(), new SilentLogger());
    expect([model.pages, model.modules, model.menus, model.languages]).toEqual([[], [], [], []]);
    expect(model.defaultPageStyle.equals(new CcPageStyle())).toBe(true);
    // A lookup in a plain object would find the inherited `constructor`. The map finds only real
    // settings.
    expect(model.settings.getValue('constructor')).toBeNull();
  });

  it('creates equal models from equal documents', () => {
    expect(convert({}).model.equals(convert({}).model)).toBe(true);
    // Without items, `row` loses `card`, so a difference in a nested record must make the models
    // unequal.
    expect(convert({}).model.equals(convert({ items: {} }).model)).toBe(false);
  });
});

describe('the addresses of languages', () => {
  const addressesOf = (configuration: ConfigConfiguration | null) => {
    const languages = { sv: { url: '<baseUrl>/t?key=<apiKey>&again=<apiKey>' }, en: { url: null } };
    const config = readConfig(JSON.stringify({ languages }), 'strict');
    // The addresses are changed in the given document, so the result is read from `config`
    // afterwards.
    transformConfig(config, 'https://base', configuration);
    return [...config.languages.values()].map(({ url }) => url);
  };

  it('get the base address and the first API key, even if it contains special characters', () => {
    // The name must match in case, so `apikey` is passed over, and of the two `apiKey` entries the
    // first counts. Its value consists of patterns that `String.replace` would expand in a
    // replacement text, but it has to arrive unchanged at both places.
    const params = [new ConfigParam('apikey', 'x'), new ConfigParam('apiKey', "$&$'"), new ConfigParam('apiKey', 'y')];
    const configuration = new ConfigConfiguration(ConfigType.MAIN, null, new RemoteConfiguration([], params));
    expect(addressesOf(configuration)).toEqual(["https://base/t?key=$&$'&again=$&$'", null]);
  });

  it('get an empty API key if none is registered', () => {
    expect(addressesOf(null)).toEqual(['https://base/t?key=&again=', null]);
  });
});
