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

test('English is there at once; another language is loaded as it is switched to', async () => {
  expect(translate('CANCEL_BUTTON')).toBe('Cancel');
  expect(i18n.hasResourceBundle('sv', 'translation')).toBe(false);
  await i18n.changeLanguage('sv');
  expect(translate('CANCEL_BUTTON')).toBe('Avbryt');
});

test('a language that could not be loaded is asked for again when it is chosen again', async () => {
  const load = jest.spyOn(dictionaries, 'loadDictionary').mockRejectedValue(new Error('offline'));
  await switchLanguage('fi');
  expect(translate('CANCEL_BUTTON')).toBe('Cancel');
  load.mockRestore();
  await switchLanguage('fi');
  expect(translate('CANCEL_BUTTON')).toBe('Peruuta');
});

test('a text that is no key is shown as it is, whatever it holds', () => {
  for (const text of ['Hello {{name}}', '$t(CANCEL_BUTTON)', 'a.b:c', 'constructor', 'Error Code: AN01']) {
    expect(translate(text)).toBe(text);
  }
  expect(translate(undefined)).toBe('');
});

test('downloaded texts lie over the built-in ones, an empty one too', async () => {
  const download = '{"CANCEL_BUTTON":"Fortryd","OK_BUTTON":"","A.B: c":"x","__proto__":"x","LIST":[]}';
  await mergeTranslations('da', readTexts(JSON.parse(download)) ?? {});
  await i18n.changeLanguage('da');
  expect(['CANCEL_BUTTON', 'OK_BUTTON', 'A.B: c', 'LIST'].map(translate)).toEqual(['Fortryd', '', 'x', 'LIST']);
  expect(translate('CLOSE_BUTTON')).toBe('Luk');
});

test.each([['<html>'], [['text']], [null], [{}], [{ CANCEL_BUTTON: { text: 'x' } }]])(
  'a download of %j holds no texts',
  (body) => {
    expect(readTexts(body)).toBeUndefined();
  },
);

test('a title whose text has not come shows nothing, and one that is no key shows as it is', async () => {
  const titles = ['HOME_TOP_TEN', 'SALE_SCI-FI_24.1', 'CANCEL_BUTTON', 'TV4', 'NRK 1', 'UEFA EURO', 'Drama_'];
  expect(titles.map(translateTitle)).toEqual(['', '', 'Cancel', 'TV4', 'NRK 1', 'UEFA EURO', 'Drama_']);
  await mergeTranslations('en', { HOME_TOP_TEN: 'Top 10' });
  expect(translateTitle('HOME_TOP_TEN')).toBe('Top 10');
});
