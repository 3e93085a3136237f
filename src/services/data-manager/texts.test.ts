import { i18n } from 'src/services/locale/translationSetup';
import { send } from './testing/backEnd';
import { getTranslationsData } from './texts';

test('downloaded texts join the built-in ones, and a failed download changes nothing', async () => {
  send.mockReset();
  send.mockImplementation(async (address) =>
    String(address).includes('/no') ? new Response('{"NEW_TEXT":"Ny"}') : new Response('', { status: 500 }),
  );
  const languages = ['no', 'sv'].map((code) => ({ code, url: `https://texts/${code}?apiKey=<apiKey>` }));
  await getTranslationsData(languages, 'a&b');
  expect(send.mock.calls.map(([address]) => String(address))).toContain('https://texts/no?apiKey=a&b');
  expect([i18n.t('NEW_TEXT', { lng: 'no' }), i18n.t('NEW_TEXT', { lng: 'sv' })]).toEqual(['Ny', 'NEW_TEXT']);
});
