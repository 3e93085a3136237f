import { act, render, screen } from '@testing-library/react-native';
import { i18n } from 'src/services/locale/translationSetup';
import { LocalizedText } from './LocalizedText';

afterEach(() => act(async () => void (await i18n.changeLanguage('en'))));

test('a text follows the language', async () => {
  render(<LocalizedText textKey="CANCEL_BUTTON" />);
  screen.getByText('Cancel');
  await act(async () => void (await i18n.changeLanguage('sv')));
  screen.getByText('Avbryt');
});

test('placeholders are filled in the translation, never in what is appended', () => {
  render(<LocalizedText textKey={`%code% failed` as string} replaceValues={{ code: 'PD11' }} appendText=" (%code%)" />);
  screen.getByText('PD11 failed (%code%)');
});
