import * as dictionaries from 'src/translations/dictionaries';
import { i18n, mergeTranslations, switchLanguage, translate, translationReady } from './translationSetup';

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
  await mergeTranslations(
    'da',
    JSON.parse('{"CANCEL_BUTTON":"Fortryd","OK_BUTTON":"","A.B: c":"x","__proto__":"x","LIST":[]}'),
  );
  await i18n.changeLanguage('da');
  expect(['CANCEL_BUTTON', 'OK_BUTTON', 'A.B: c', 'LIST'].map(translate)).toEqual(['Fortryd', '', 'x', 'LIST']);
  expect(translate('CLOSE_BUTTON')).toBe('Luk');
});

test.each([['<html>'], [['text']], [null], [{ CANCEL_BUTTON: { text: 'x' } }]])(
  'a download of %j changes nothing',
  async (body) => {
    await mergeTranslations('en', body);
    expect(translate('CANCEL_BUTTON')).toBe('Cancel');
  },
);
