import * as dictionaries from 'src/translations/dictionaries';
import {
  i18n,
  mergeTranslations,
  readTexts,
  switchLanguage,
  translate,
  translateTitle,
  translationReady,
} from './translationSetup';

beforeAll(() => translationReady);
afterEach(() => i18n.changeLanguage('en'));

test('English is available at once, and other languages are loaded when the client switches to them', async () => {
  expect(translate('CANCEL_BUTTON')).toBe('Cancel');
  expect(i18n.hasResourceBundle('sv', 'translation')).toBe(false);
  await i18n.changeLanguage('sv');
  expect(translate('CANCEL_BUTTON')).toBe('Avbryt');
});

test('a language that failed to load is loaded again when it is chosen again', async () => {
  const load = jest.spyOn(dictionaries, 'loadDictionary').mockRejectedValue(new Error('offline'));
  await switchLanguage('fi');
  expect(translate('CANCEL_BUTTON')).toBe('Cancel');
  load.mockRestore();
  await switchLanguage('fi');
  expect(translate('CANCEL_BUTTON')).toBe('Peruuta');
});

test('a text that is not a key is shown unchanged, whatever it contains', () => {
  for (const text of ['Hello {{name}}', '$t(CANCEL_BUTTON)', 'a.b:c', 'constructor', 'Error Code: AN01']) {
    expect(translate(text)).toBe(text);
  }
  expect(translate(undefined)).toBe('');
});

test('downloaded texts replace the built-in ones, even with an empty text', async () => {
  const download = '{"CANCEL_BUTTON":"Fortryd","OK_BUTTON":"","A.B: c":"x","__proto__":"x","LIST":[]}';
  await mergeTranslations('da', readTexts(JSON.parse(download)) ?? {});
  await i18n.changeLanguage('da');
  expect(['CANCEL_BUTTON', 'OK_BUTTON', 'A.B: c', 'LIST'].map(translate)).toEqual(['Fortryd', '', 'x', 'LIST']);
  expect(translate('CLOSE_BUTTON')).toBe('Luk');
});

test.each([['<html>'], [['text']], [null], [{}], [{ CANCEL_BUTTON: { text: 'x' } }]])(
  'a download of %j contains no texts',
  (body) => {
    expect(readTexts(body)).toBeUndefined();
  },
);

test('a title is empty while its text is not loaded, and unchanged if it is not a key', async () => {
  const titles = ['HOME_TOP_TEN', 'SALE_SCI-FI_24.1', 'CANCEL_BUTTON', 'TV4', 'NRK 1', 'UEFA EURO', 'Drama_'];
  expect(titles.map(translateTitle)).toEqual(['', '', 'Cancel', 'TV4', 'NRK 1', 'UEFA EURO', 'Drama_']);
  await mergeTranslations('en', { HOME_TOP_TEN: 'Top 10' });
  expect(translateTitle('HOME_TOP_TEN')).toBe('Top 10');
});

test('a title ends without the line breaks that some texts have at their end', async () => {
  await switchLanguage('fi');
  expect(translateTitle('NORDIC_SERIES')).toBe('Pohjoismaiset sarjat');
});
