import { CCLogger, LoggingLevel } from 'cclib/ccLogger';
import { toCcConfig } from 'cclib/model/convert/toCcConfig';
import { CcMenuType, CcPageIntent } from 'cclib/model/enumerations';
import { readConfig } from 'cclib/serialization/readConfig';
import { FALLBACK_FILE_PROD, FALLBACK_FILE_STAG } from '../fallbackFiles';
import { AppConditionResolver, type Viewer } from '../hostAdapters';
import { readFallbackDocument } from './fallbackDocuments';

const signedIn: Viewer = { countryCode: 'se' };
const kids: Viewer = { countryCode: 'se', kids: true, parentalLevel: 7 };

/** Hides the errors about menu entries whose page is hidden from the viewer. */
class QuietLogger extends CCLogger {
  override logError() {}
}
const logger = new QuietLogger(LoggingLevel.ERROR);

async function configurationFor(fileName: string, viewer: Viewer) {
  const document = readConfig(await readFallbackDocument(fileName), 'lenient');
  return toCcConfig(document, new AppConditionResolver(viewer), logger);
}

test.each([FALLBACK_FILE_PROD, FALLBACK_FILE_STAG])('%s is valid, and has all rows of its pages', async (fileName) => {
  const text = await readFallbackDocument(fileName);
  // In strict mode, `readConfig` rejects members that the library doesn't know, which finds spelling mistakes.
  // `lastUpdate` is unknown on purpose, so it is removed first.
  const document = readConfig(text.replace(/"lastUpdate":"[^"]+",/, ''), 'strict');
  const named = [...document.pages.values()].flatMap((page) => page.modules);

  expect(named.filter((id) => !document.modules.has(id))).toEqual([]);
});

test.each([
  [FALLBACK_FILE_PROD, 'a guest', { isGuest: true, countryCode: 'no' }, 'MODULE_MAIN_MENU_HOME'],
  [FALLBACK_FILE_PROD, 'a signed-in viewer', signedIn, 'MODULE_MAIN_MENU_HOME'],
  [FALLBACK_FILE_PROD, 'a child', kids, 'MODULE_MAIN_MENU_HOME_KIDS'],
  [FALLBACK_FILE_STAG, 'a guest', { isGuest: true, countryCode: 'no' }, 'MODULE_MAIN_MENU_HOME'],
  [FALLBACK_FILE_STAG, 'a signed-in viewer', signedIn, 'MODULE_MAIN_MENU_HOME'],
  [FALLBACK_FILE_STAG, 'a child', kids, 'MODULE_MAIN_MENU_HOME_KIDS'],
])('%s gives %s a home page and tabs', async (fileName, _, viewer, homeTitle) => {
  const { pages, menus } = await configurationFor(fileName, viewer);
  const home = pages.find(({ intent }) => intent === CcPageIntent.HOME);
  const tabs = menus.find(({ menuType }) => menuType === CcMenuType.MAIN)?.menuItems ?? [];

  expect(home?.title).toBe(homeTitle);
  expect(home?.modules.length).toBeGreaterThan(5);
  expect(tabs[0]?.page?.id).toBe(home?.id);
  expect(tabs.length).toBeGreaterThan(2);
});

test('a file that is not part of the app is rejected', async () => {
  await expect(readFallbackDocument('config/other.json')).rejects.toThrow('file does not exist');
});

test('all placeholders for the address of pictures are replaced', async () => {
  expect(await readFallbackDocument(FALLBACK_FILE_PROD)).not.toContain('<demoOrigin>');
});
