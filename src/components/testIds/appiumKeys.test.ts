import { APPIUM_KEYS } from './appiumKeys';

test('the identifiers of settings rows contain their quality or language, and are empty for an unknown one', () => {
  const { VIDEO_QUALITY, LANGUAGE } = APPIUM_KEYS.SETTINGS;
  expect(['2', '4'].map(VIDEO_QUALITY.GET_TESTID_BY_QUALITY)).toEqual(['settings_page_VIDEO_QUALITY_MEDIUM', '']);
  expect(['sv', 'nb'].map(LANGUAGE.GET_TESTID_BY_LANGUAGE)).toEqual(['settings_page_swedish_app_language', '']);
});
