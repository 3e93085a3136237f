import { keyValueStorage } from 'src/platform/keyValueStorage';
import { i18n } from 'src/services/locale/translationSetup';
import { cacheResponse } from 'src/services/responseCache/responseCache';
import { send } from './testing/backEnd';
import { applyCachedTexts, getTranslationsData } from './texts';

test('downloaded texts are added to the built-in ones, and a failed download changes nothing', async () => {
  send.mockReset();
  send.mockImplementation(async (url) =>
    String(url).includes('/no') ? new Response('{"NEW_TEXT":"Ny"}') : new Response('', { status: 500 }),
  );
  const languages = ['no', 'sv'].map((code) => ({ code, url: `https://texts/${code}?apiKey=<apiKey>` }));
  await getTranslationsData(languages, 'a&b');
  expect(send.mock.calls.map(([url]) => String(url))).toContain('https://texts/no?apiKey=a&b');
  expect([i18n.t('NEW_TEXT', { lng: 'no' }), i18n.t('NEW_TEXT', { lng: 'sv' })]).toEqual(['Ny', 'NEW_TEXT']);
});

test('the stored texts are used until the download succeeds, but never replace newer ones', async () => {
  const title = () => i18n.t('ROW_TITLE', { lng: 'da' });
  const languages = [{ code: 'da', url: 'https://texts/da' }];
  await cacheResponse('texts', { ROW_TITLE: 'Film' }, 'da');
  await applyCachedTexts('da');
  expect(title()).toBe('Film');

  send.mockImplementation(async () => new Response('{}'));
  expect(await getTranslationsData(languages, '')).toBe(false);
  expect(title()).toBe('Film');

  send.mockImplementation(async () => new Response('{"ROW_TITLE":"Nye film"}'));
  expect(await getTranslationsData(languages, '')).toBe(true);
  await applyCachedTexts('da');
  expect(title()).toBe('Nye film');
});

test('stored texts that are read during a download don’t replace the new ones', async () => {
  await cacheResponse('texts', { ROW_TITLE: 'Vanhat' }, 'fi');
  const stored = localStorage.getItem('lastReply:texts:fi');
  let read = (_: string | null) => {};
  jest.spyOn(keyValueStorage, 'getItem').mockReturnValueOnce(new Promise((resolve) => (read = resolve)));
  const applying = applyCachedTexts('fi');
  send.mockImplementation(async () => new Response('{"ROW_TITLE":"Uudet"}'));
  await getTranslationsData([{ code: 'fi', url: 'https://texts/fi' }], '');
  read(stored);
  await applying;
  expect(i18n.t('ROW_TITLE', { lng: 'fi' })).toBe('Uudet');
});
