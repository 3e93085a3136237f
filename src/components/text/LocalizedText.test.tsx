import { act, render, screen } from '@testing-library/react-native';
import { i18n } from 'src/services/locale/translationSetup';
import { LocalizedText } from './LocalizedText';

afterEach(() => act(async () => void (await i18n.changeLanguage('en'))));

test('a text changes with the language', async () => {
  render(<LocalizedText textKey="CANCEL_BUTTON" />);
  screen.getByText('Cancel');
  await act(async () => void (await i18n.changeLanguage('sv')));
  screen.getByText('Avbryt');
});

test('placeholders are replaced in the translation, but not in the appended text', () => {
  render(<LocalizedText textKey={`%code% failed` as string} replaceValues={{ code: 'PD11' }} appendText=" (%code%)" />);
  screen.getByText('PD11 failed (%code%)');
});
