/*
 * Tests `readConfig` from JSON text to decoded config. Most cases go through `read`, which starts
 * from an object and is lenient by default; cases that depend on the exact text call `readConfig`
 * directly. Console errors are silenced and counted by `errorLog`, which the tests of the
 * free-form sections use to check that a broken section is reported.
 */
import { CcItemActionType, CcModuleTemplate, CcPageIntent } from 'cclib/model/enumerations';
import { aDocument } from 'cclib/testing/aDocument';
import { AbTestingStatus } from './config';
import { readConfig } from './readConfig';

/**
 * `JSON.stringify` normalises its input, so this helper can't express a number written as 1.50 or
 * integer-like ids in a chosen order.
 */
const read = (document: object, strictness: 'lenient' | 'strict' = 'lenient') =>
  readConfig(JSON.stringify(document), strictness);

let errorLog: jest.SpyInstance;
// A new spy for each test starts its call count at zero, which the exact counts below depend on.
beforeEach(() => {
  errorLog = jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => errorLog.mockRestore());

describe('reading a configuration document', () => {
  it('uses the default value for each missing key', () => {
    const config = read({});
    expect(config).toMatchObject({ groupId: null, code: null, abTestingStatus: null, settings: [], featureFlags: [] });
    expect(config.pages.size).toBe(0);

    // The defaults of a nested record show up only if the record itself is present, hence the
    // empty objects.
    const { pages, modules, items, pageStyles, languages, displayConditions } = read({
      pages: { a: {} },
      modules: { a: {} },
      items: { a: { action: {} } },
      pageStyles: { a: { contentMarker: {} } },
      languages: { a: {} },
      displayConditions: { a: { ageRating: {}, countries: null } },
    });
    expect(pages.get('a')).toMatchObject({ intent: CcPageIntent.UNKNOWN, modules: [], increasedTopMargin: null });
    expect(modules.get('a')).toMatchObject({ template: CcModuleTemplate.UNKNOWN, alterateBehaviour: false });
    expect(items.get('a')).toMatchObject({ filterValues: null, action: { actionType: CcItemActionType.NO_ACTION } });
    expect(pageStyles.get('a')).toMatchObject({ increasedTopMargin: false, contentMarker: { fontColor: null } });
    expect(languages.get('a')?.code).toBe('');
    // An empty condition becomes an object with its own defaults, while a null condition stays
    // null.
    expect(displayConditions.get('a')).toMatchObject({ ageRating: { is: true, value: null }, countries: null });
  });

  it('understands the document’s own spelling of constants', () => {
    const config = read({
      abTestingStatus: 'ID_NOT_RECOGNIZED',
      pages: { a: { intent: 'FAVOURITES' } },
      modules: { a: { template: '1x1_rounded' } },
      items: { a: { action: { actionType: 'PAGELINK_WITH_TEASER' } } },
    });
    expect(config.abTestingStatus).toBe(AbTestingStatus.ID_NOT_RECOGNIZED);
    expect(config.pages.get('a')?.intent).toBe(CcPageIntent.FAVORITES);
    expect(config.modules.get('a')?.template).toBe(CcModuleTemplate.SQUARE_ROUNDED);
    expect(config.items.get('a')?.action?.actionType).toBe(CcItemActionType.PAGE_LINK_WITH_TEASER);
  });

  it('preserves the order of entries, and accepts any id', () => {
    // Written as text because a JavaScript object would list "1" and "2" before "b", and
    // `__proto__` in an object literal would set the prototype instead of adding a key.
    const config = readConfig('{"pages":{"b":{},"2":{},"1":{},"__proto__":{"title":"P"},"constructor":{}}}', 'lenient');
    expect([...config.pages.keys()]).toEqual(['b', '2', '1', '__proto__', 'constructor']);
    expect(config.pages.get('__proto__')?.title).toBe('P');
  });

  it('reads null as null, even if a missing key has another default value', () => {
    expect(read({ modules: { a: { alterateBehaviour: null } } }).modules.get('a')?.alterateBehaviour).toBeNull();
  });

  // Each document decodes in lenient mode and throws in strict mode.
  const tolerated: [string, object][] = [
    ['an unknown member', { lastUpdate: '2024-01-01' }],
    ['null for a key without null', { modules: { a: { template: null } } }],
    ['an unknown constant', { modules: { a: { template: 'hologram' } } }],
  ];
  it.each(tolerated)('accepts %s, unless it is strict', (_, document) => {
    expect(() => read(document)).not.toThrow();
    expect(() => read(document, 'strict')).toThrow(expect.objectContaining({ name: 'DecodingError' }));
  });

  // These fail even in lenient mode. The third column is a part of the error message, which grows
  // a record and key prefix at each level. The number 2 ** 31 is 2147483648, which `| 0` turns
  // into -2147483648, so `wholeNumber` rejects it.
  it.each<[string, unknown, string]>([
    ['a list as the document', [], 'quellar.model.internal.Config'],
    ['a list as a section', { pages: [] }, 'pages'],
    ['null as an entry', { items: { a: null } }, 'items'],
    ['a text for a list', { adSettings: { a: { adFormat: 'x' } } }, 'adFormat'],
    ['null in a list of texts', { displayConditions: { a: { countries: { value: [null] } } } }, 'CountriesCondition'],
    ['a fraction for a whole number', { items: { a: { maxNumberOfElements: 1.5 } } }, 'maxNumberOfElements'],
    ['a number beyond 32 bits', { items: { a: { maxNumberOfElements: 2 ** 31 } } }, 'maxNumberOfElements'],
    ['a text for a flag', { items: { a: { videoAutoplay: 'true' } } }, 'videoAutoplay'],
    ['a missing title', { menus: { a: { menuItems: [{}] } } }, 'MenuItem lacks title'],
    ['missing keys of a source', { dynamicSources: { a: {} } }, 'DynamicSource lacks service, method'],
    [
      'half an interval',
      { displayConditions: { a: { dateInterval: { value: [{ startDate: 1 }] } } } },
      'DateInterval lacks endDate',
    ],
  ])('fails for %s, and the error contains its position', (_, document, position) => {
    expect(() => read(document as object)).toThrow(
      expect.objectContaining({ message: expect.stringContaining(position) }),
    );
  });

  it('throws a syntax error wherever the text is cut off', () => {
    // The value contains a backslash and a quote, both escaped in the JSON, so some cuts fall in
    // the middle of an escape sequence.
    const text = JSON.stringify(aDocument({ settings: { a: { url: 'a\\"b' } } }));
    // The loop runs from the empty text to the text without its last character; the complete text
    // is left out because it is valid.
    for (let length = 0; length < text.length; length += 1) {
      expect(() => readConfig(text.slice(0, length), 'lenient')).toThrow(
        expect.objectContaining({ name: 'JsonSyntaxError' }),
      );
    }
  });
});

describe('the free-form sections', () => {
  // The section is inserted as raw text so that its spelling reaches the decoder unchanged.
  const settingsOf = (settings: string) => readConfig(`{"settings":${settings}}`, 'strict').settings;
  const flagsOf = (flags: string) => readConfig(`{"featureFlags":${flags}}`, 'strict').featureFlags;

  it('reads settings as texts, exactly as they are written', () => {
    const [group] = settingsOf(
      '{"g":{"name":"N","displayConditions":"c","one":1.50,"yes":true,"none":null,"list":["a",["b"]],"empty":[],"object":{"a":1}}}',
    );
    expect(group?.displayConditionId).toBe('c');
    // `displayConditions` is taken out of the map. A list gives one text per entry, and a list
    // inside it stays JSON.
    expect(Object.fromEntries(group?.settingsMap ?? [])).toEqual({
      name: ['N'],
      one: ['1.50'],
      yes: ['true'],
      none: ['null'],
      list: ['a', '["b"]'],
      empty: [],
      object: ['{"a":1}'],
    });
  });

  it('reads flags, ignores the label, and logs an error for each invalid flag', () => {
    const [group] = flagsOf(
      '{"g":{"name":"N","displayConditions":null,"a":true,"b":"true","c":"TRUE","d":[true],"e":false}}',
    );
    // A null condition is converted to the text 'null'; the id is null only if the key is missing.
    expect(group?.displayConditionId).toBe('null');
    expect([...(group?.featureFlagsMap ?? [])]).toEqual([
      ['a', true],
      ['b', true],
      ['c', false],
      ['d', false],
      ['e', false],
    ]);
    // The errors come from "c", whose capitals don't match, and "d", whose list is converted to
    // '[true]'.
    expect(errorLog).toHaveBeenCalledTimes(2);
  });

  // In the third case the valid group "a" is lost as well, because one bad group empties its whole
  // section.
  it.each(['null', '[]', '{"a":{},"b":"text"}', '{"a":{"displayConditions":[]}}'])(
    'reads %s as empty, and logs one error',
    (section) => {
      expect(settingsOf(section)).toEqual([]);
      expect(flagsOf(section)).toEqual([]);
      // Two errors, because the same text is read once as settings and once as feature flags.
      expect(errorLog).toHaveBeenCalledTimes(2);
      expect(errorLog).toHaveBeenCalledWith('CCLib', expect.any(String), null);
    },
  );
});
